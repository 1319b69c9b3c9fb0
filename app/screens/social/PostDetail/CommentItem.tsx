import { memo } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Touchable, type TouchableProps } from '@/components/buttons/Touchable';
import { isSet, type SocialComment } from '@/records/social';
import { thumb } from '@/theme';

import { usePalette, type ColorName } from '../look/palette';
import { SocialIcon } from '../look/SocialIcon';
import { SocialText } from '../look/SocialText';
import { TimeAgo } from '../look/TimeAgo';
import { Avatar } from '../people/Avatar';
import { openProfile } from '../people/openProfile';
import { pictureOf } from '../people/pictureOf';
import { PostText } from '../posts/PostText';
import { linkAt, type Thread } from './threads';

type Act = (comment: SocialComment) => void;

type Props = {
  comment: SocialComment;
  /** The replies to this comment, or the replies that it belongs to. */
  thread?: Thread;
  isOwn: boolean;
  /** The comment is still being sent. */
  isPending: boolean;
  /** Something else is being sent or deleted: no other comment can be changed. */
  isResting: boolean;
  onLike: Act;
  onReply: Act;
  onEdit: Act;
  onDelete: Act;
  /** Shows the replies, or more of them. */
  onMoreReplies: Act;
};

type ActionProps = TouchableProps & { children: string; color?: ColorName };

const TextAction = ({ children, color = 'faded', ...touchable }: ActionProps) => (
  <Touchable {...touchable} style={[styles.action, touchable.isDisabled && styles.resting]}>
    <SocialText color={color} fontSize="small" fontWeight="700">
      {children}
    </SocialText>
  </Touchable>
);

const avatar = 32;

const viewText = (count = 0) => `View ${count} ${count === 1 ? 'reply' : 'replies'}`;

/** A comment or a reply. */
export const CommentItem = memo(function CommentItem({
  comment,
  thread,
  isOwn,
  isPending,
  isResting,
  onLike,
  onReply,
  onEdit,
  onDelete,
  onMoreReplies,
}: Props) {
  const { line, accent } = usePalette();
  const isReply = Boolean(comment.parent_comment_id);
  const isLiked = isSet(comment.liked);
  const rests = isPending || isResting;
  const link = linkAt(comment, thread);

  return (
    <View style={[styles.row, { borderColor: line }, isReply && styles.reply]}>
      <Touchable
        accessibilityLabel={`Profile of ${comment.full_name}`}
        onPress={() => openProfile(comment)}
        style={styles.author}
      >
        <Avatar picture={pictureOf(comment)} size={avatar} />
      </Touchable>
      <View style={styles.content}>
        <View style={styles.head}>
          <SocialText fontSize="body" fontWeight="700" style={styles.name}>
            {comment.full_name}
          </SocialText>
          {isPending ? (
            <>
              <ActivityIndicator size="small" color={accent} />
              <SocialText color="faded" fontSize="label">
                Sending...
              </SocialText>
            </>
          ) : (
            <TimeAgo time={comment.created_at} />
          )}
        </View>
        <PostText text={comment.comment} mentions={comment.mentions} />
        <View style={styles.actions}>
          <Touchable
            accessibilityLabel="Like comment"
            isChosen={isLiked}
            isDisabled={isPending}
            onPress={() => onLike(comment)}
            style={styles.action}
          >
            <SocialIcon
              name={isLiked ? 'heart' : 'heart-outline'}
              size={4.5}
              color={isLiked ? 'danger' : 'icon'}
            />
          </Touchable>
          <TextAction isDisabled={rests} onPress={() => onReply(comment)}>
            Reply
          </TextAction>
          {isOwn && (
            <>
              <TextAction isDisabled={rests} onPress={() => onEdit(comment)}>
                Edit
              </TextAction>
              <TextAction color="danger" isDisabled={rests} onPress={() => onDelete(comment)}>
                Delete
              </TextAction>
            </>
          )}
          {link && (
            <View style={styles.thread}>
              {thread?.hasFailed && (
                <SocialText color="danger" fontSize="small">
                  Not loaded
                </SocialText>
              )}
              {thread?.request ? (
                <ActivityIndicator accessibilityLabel="Loading replies" color={accent} />
              ) : (
                <TextAction color="accent" isDisabled={isPending} onPress={() => onMoreReplies(comment)}>
                  {link === 'more' ? 'Load more replies...' : viewText(comment.replies)}
                </TextAction>
              )}
            </View>
          )}
        </View>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 6,
    paddingTop: 6,
    paddingLeft: 10,
    paddingRight: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  reply: { marginLeft: 16, borderLeftWidth: 1 },
  author: { alignSelf: 'flex-start', padding: (thumb - avatar) / 2 },
  content: { flex: 1, paddingTop: 6 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flex: 1 },
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 6,
    // Aligns the heart with the first letters, in spite of its padding.
    marginLeft: -12,
  },
  action: { alignItems: 'center', justifyContent: 'center', minWidth: thumb, minHeight: thumb },
  resting: { opacity: 0.5 },
  thread: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: thumb, marginLeft: 'auto' },
});
