import { useState } from 'react';

import { useOwnRoute } from '@/hooks/useOwnRoute';
import { textAbout, useSave } from '@/hooks/useSave';
import { useKeptAtEnd, useUnsent } from '@/hooks/useUnsent';
import { showAlert } from '@/platform/dialogs';
import { toasting } from '@/platform/toasts';
import type { Id } from '@/records/common';
import type { FeedPost } from '@/records/social';
import { socialService } from '@/services/socialService';
import { truncateText } from '@/utils/texts';

import { actingId } from '../people/useActing';
import { notePost } from '../posts/changePost';
import { CaptionPage } from './CaptionPage';

type Props = { postId: Id; initialCaption?: string; post?: FeedPost };

/** Changes the caption of a post, which is all that can be changed. */
export function EditPost({ postId, initialCaption = '', post }: Props) {
  const { unsent, keepUnsent } = useUnsent<string>(`caption of ${postId}`);
  const [text, setText] = useState(unsent ?? initialCaption);
  const { isSaving, save } = useSave();
  const own = useOwnRoute();
  const caption = text.trim();
  const keep = () => keepUnsent(text);
  useKeptAtEnd(() => !isSaving && keep());

  const update = () =>
    save({
      send: () => socialService.editPost({ post_id: postId, user_id: actingId(), caption }),
      onSaved: (_, { isHere, isInFront }) => {
        // The positions of the mentions belong to the old text.
        if (post) notePost(post, { state: { caption, mentions: [] } });
        const subject = `“${truncateText(caption, 30)}”`;
        toasting.showToast(textAbout(subject, 'Post updated successfully', isInFront), 'success');
        if (isHere) own.close();
      },
      onRefused: () => showAlert('Error', 'Failed to create post'),
      keep,
    });

  return (
    <CaptionPage
      title="Edit Post"
      caption={text}
      setCaption={setText}
      sendLabel="Update"
      isReady={caption !== ''}
      isSending={isSaving}
      onSend={update}
    />
  );
}
