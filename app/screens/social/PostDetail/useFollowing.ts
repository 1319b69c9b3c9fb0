import { useState } from 'react';

import { textAbout, useSave } from '@/hooks/useSave';
import { toasting } from '@/platform/toasts';
import { isSet, type FeedPost } from '@/records/social';

import { follow } from '../people/follow';
import { nextMoment } from '../posts/feedPost';

/** Whether the acting profile follows the author of a post. A change shows at once, and is undone if it fails. */
export function useFollowing(post: FeedPost) {
  const { isSaving, save } = useSave();
  const [said, setSaid] = useState<{ isFollowing: boolean; at: number }>();
  // A post that was loaded after the last press knows better.
  const isFollowing = said && post.askedAt < said.at ? said.isFollowing : isSet(post.followed);

  const change = (isFollowed: boolean, failure = 'Failed to update follow status. Please try again.') =>
    save({
      send: () => {
        setSaid({ isFollowing: isFollowed, at: Infinity });
        return follow(post.user, isFollowed);
      },
      onSaved: (outcome, { isInFront }) => {
        setSaid({ isFollowing: outcome.isFollowed, at: nextMoment() });
        toasting.showToast(textAbout(post.user.full_name, outcome.text, isInFront), 'success');
      },
      onRefused: (_, { isInFront }) => {
        setSaid(said);
        toasting.showToast(textAbout(post.user.full_name, failure, isInFront), 'error');
      },
    });

  return { isFollowing, isSaving, follow: change };
}
