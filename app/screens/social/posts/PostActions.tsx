import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { sameId } from '@/records/common';
import { isSet, type FeedPost } from '@/records/social';
import { socialService } from '@/services/socialService';
import { thumb } from '@/theme';

import type { ColorName } from '../look/palette';
import { SocialIcon } from '../look/SocialIcon';
import { SocialText } from '../look/SocialText';
import { actingId, useActing } from '../people/useActing';
import { AnimatedCounter } from './AnimatedCounter';
import { changePost } from './changePost';
import { RepostModal } from './RepostModal';
import { useRepost } from './useRepost';

const like = (post: FeedPost) => {
  const liked = !isSet(post.liked);
  return changePost(post, {
    kind: 'like',
    to: ({ likes }) => ({ liked, likes: likes + (liked ? 1 : -1) }),
    send: () => socialService.likePost({ post_id: post.id, user_id: actingId(), type: liked ? 1 : 0 }),
  });
};

const save = (post: FeedPost) => {
  const saved = !isSet(post.saved);
  return changePost(post, {
    kind: 'save',
    to: () => ({ saved }),
    send: () => socialService.savePost({ post_id: post.id, user_id: actingId(), type: saved ? 1 : 0 }),
  });
};

type ActionProps = {
  label: string;
  icon: string;
  color?: ColorName;
  isChosen?: boolean;
  isDisabled?: boolean;
  onPress?: () => void;
  children?: ReactNode;
};

const Action = ({ label, icon, color, children, ...touchable }: ActionProps) => (
  <Touchable accessibilityLabel={label} {...touchable} style={styles.action}>
    <SocialIcon name={icon} size={5.5} color={color} />
    {children}
  </Touchable>
);

type Props = {
  /** The post as it is drawn, see `useDrawnPost`. */
  post: FeedPost;
  onComment?: () => void;
  /** Replaces the usual way of saving, which shows the result at once. */
  onSave?: () => void;
};

/** The buttons of a post, the same in lists and on its own screen. */
export function PostActions({ post, onComment, onSave = () => void save(post) }: Props) {
  const repost = useRepost(post);
  const ownId = useActing().id;
  const isLiked = isSet(post.liked);
  const isSaved = isSet(post.saved);
  const isOwnRepost = repost.isReposted || sameId(post.reposted_by?.id, ownId);
  return (
    <View style={styles.row}>
      <Action
        label="Like"
        icon={isLiked ? 'heart' : 'heart-outline'}
        color={isLiked ? 'danger' : 'icon'}
        isChosen={isLiked}
        onPress={() => void like(post)}
      >
        {post.likes ? <AnimatedCounter count={post.likes} /> : null}
      </Action>
      <Action label="Comment" icon="chatbubble-outline" onPress={onComment}>
        {post.comments ? <SocialText fontSize="body">{post.comments}</SocialText> : null}
      </Action>
      <Action
        label="Repost"
        icon={repost.isReposted ? 'repeat' : 'repeat-outline'}
        color={isOwnRepost ? 'accent' : 'icon'}
        isChosen={repost.isReposted}
        isDisabled={repost.isSending}
        onPress={repost.ask}
      >
        {post.reposts ? <SocialText fontSize="body">{post.reposts}</SocialText> : null}
      </Action>
      <Action
        label="Save"
        icon={isSaved ? 'bookmark' : 'bookmark-outline'}
        isChosen={isSaved}
        onPress={onSave}
      />
      <RepostModal {...repost} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  action: { flexDirection: 'row', alignItems: 'center', gap: 5, minWidth: thumb, minHeight: thumb },
});
