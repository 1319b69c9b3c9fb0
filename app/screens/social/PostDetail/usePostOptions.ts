import { useRoute } from '@react-navigation/native';

import { textAbout, useSave } from '@/hooks/useSave';
import { goBack, isFocusedRoute, navigate, socialScreens } from '@/navigation';
import { copyText } from '@/platform/clipboard';
import { showAlert } from '@/platform/dialogs';
import { toasting } from '@/platform/toasts';
import { sameId } from '@/records/common';
import type { FeedPost } from '@/records/social';
import { socialService } from '@/services/socialService';
import { truncateText } from '@/utils/texts';

import { actingId, useActing } from '../people/useActing';
import { notePost } from '../posts/changePost';
import { postLink } from '../posts/postLink';
import type { useFollowing } from './useFollowing';

/** How long the success is shown before the screen closes. */
const readingTime = 1000;

type Question = { title: string; text: string; answer: string; isDanger?: boolean; onYes: () => void };

const ask = ({ title, text, answer, isDanger, onYes }: Question) =>
  showAlert(
    title,
    text,
    [
      { text: 'Cancel', style: 'cancel' },
      { text: answer, style: isDanger ? 'destructive' : 'default', onPress: onYes },
    ],
    { cancelable: true },
  );

/** The options in the menu of a post. If an option takes the post away, the screen closes. */
export function usePostOptions(post: FeedPost, following: ReturnType<typeof useFollowing>) {
  const { key } = useRoute();
  const { isSaving: isBusy, save } = useSave();
  const subject = post.caption ? `“${truncateText(post.caption, 30)}”` : undefined;
  const isOwn = sameId(post.user.id, useActing().id);

  // The user may have left the screen already.
  const leave = () => {
    if (isFocusedRoute(key)) goBack();
  };

  const copyLink = () =>
    copyText(postLink(post.id)).then(
      () => toasting.showToast('Link copied to clipboard', 'success'),
      () => toasting.showToast('Failed to copy link', 'error'),
    );

  const edit = () =>
    navigate(socialScreens.createPost, {
      editMode: true,
      postId: post.id,
      initialCaption: post.caption ?? '',
      post,
    });

  const unfollow = () =>
    ask({
      title: 'Unfollow User',
      text: 'Are you sure you want to unfollow this user?',
      answer: 'Unfollow',
      onYes: () => void following.follow(false, 'Failed to unfollow user. Please try again.'),
    });

  const block = () =>
    ask({
      title: 'Block User',
      text: 'Are you sure you want to block this user?',
      answer: 'Block',
      isDanger: true,
      onYes: () =>
        void save({
          send: () => socialService.blockUser({ user_id: post.user.id, logged_in_user: actingId(), type: 1 }),
          onSaved: (_, { isInFront }) => {
            const done = textAbout(post.user.full_name, 'User has been blocked successfully', isInFront);
            toasting.showToast(done, 'success');
            setTimeout(leave, readingTime);
          },
          onRefused: (_, { isInFront }) => {
            const failed = 'Failed to block user. Please try again.';
            toasting.showToast(textAbout(post.user.full_name, failed, isInFront), 'error');
          },
        }),
    });

  const remove = () =>
    ask({
      title: 'Delete Post',
      text: 'Are you sure you want to delete this post?',
      answer: 'Delete',
      isDanger: true,
      onYes: () =>
        void save({
          send: () => socialService.deletePost(post.id),
          onSaved: (_, { isInFront }) => {
            toasting.showToast(textAbout(subject, 'Post deleted successfully', isInFront), 'success');
            notePost(post, { isDeleted: true });
            leave();
          },
          onRefused: (_, { isInFront }) =>
            toasting.showToast(textAbout(subject, 'Failed to delete post', isInFront), 'error'),
        }),
    });

  const others = [
    ...(following.isFollowing
      ? [{ name: 'Unfollow', icon: 'person-remove-outline', onPress: unfollow }]
      : []),
    { name: 'Block User', icon: 'ban-outline', isDanger: true, onPress: block },
  ];
  const own = [
    { name: 'Edit', icon: 'create-outline', onPress: edit },
    { name: 'Delete', icon: 'trash-outline', isDanger: true, onPress: remove },
  ];
  return {
    isOwn,
    isBusy,
    options: [
      { name: 'Copy Link', icon: 'link-outline', onPress: () => void copyLink() },
      ...(isOwn ? own : others),
    ],
  };
}
