import { useCallback, useEffect, useMemo, useRef } from 'react';
import { ActivityIndicator, StyleSheet, View, type FlatList, type TextInput } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { useStableCallback } from '@/hooks/useStableCallback';
import { PressCover } from '@/platform/PressCover';
import { sameId } from '@/records/common';
import type { FeedPost, SocialComment } from '@/records/social';
import { thumb } from '@/theme';

import { Note } from '../look/Note';
import { usePalette } from '../look/palette';
import { SocialIcon } from '../look/SocialIcon';
import { SocialList } from '../look/SocialList';
import { SocialPage } from '../look/SocialPage';
import { SocialText } from '../look/SocialText';
import { useActing } from '../people/useActing';
import { useDrawnPost } from '../posts/useDrawnPost';
import { CommentInput } from './CommentInput';
import { CommentItem } from './CommentItem';
import { PostBlock } from './PostBlock';
import { rowsOf, threadOf } from './threads';
import type { Comments } from './useComments';
import { useWriting } from './useWriting';

type Props = {
  /** The post as it was loaded. */
  loaded: FeedPost;
  reloadPost: () => void;
  comments: Comments;
  opensKeyboard?: boolean;
};

/** A post with its comments in one list, above the field for a new one. */
export function PostWithComments({ loaded, reloadPost, comments, opensKeyboard }: Props) {
  const { accent, box } = usePalette();
  const post = useDrawnPost(loaded);
  const ownId = useActing().id;
  const { list, threads, filter, toggleFilter, loadReplies } = comments;
  const writing = useWriting(post, comments);
  const { sending, setTarget, like, askToDelete } = writing;
  const isResting = writing.isSaving || writing.isDeleting;

  const field = useRef<Pick<TextInput, 'focus'>>(null);
  const focusField = () => void setTimeout(() => field.current?.focus(), 100);
  const reply = useStableCallback((comment: SocialComment) => {
    setTarget({ kind: 'reply', comment });
    focusField();
  });
  const edit = useStableCallback((comment: SocialComment) => {
    setTarget({ kind: 'edit', comment });
    focusField();
  });

  const rows = useMemo(() => rowsOf(list.rows, threads, sending), [list.rows, threads, sending]);
  const flatList = useRef<FlatList<SocialComment>>(null);
  const isSendingTopLevel = Boolean(sending && !sending.parent_comment_id);
  useEffect(() => {
    if (isSendingTopLevel) flatList.current?.scrollToOffset({ offset: 0 });
  }, [isSendingTopLevel]);
  const show = useStableCallback((comment: SocialComment) => {
    const index = rows.findIndex(row => sameId(row.comment_id, comment.comment_id));
    if (index >= 0) flatList.current?.scrollToIndex({ index, viewPosition: 0.5 });
  });

  const renderComment = useCallback(
    (comment: SocialComment) => (
      <CommentItem
        comment={comment}
        thread={threads[threadOf(comment)]}
        isOwn={sameId(comment.id, ownId)}
        isPending={comment === sending}
        isResting={isResting}
        onLike={like}
        onReply={reply}
        onEdit={edit}
        onDelete={askToDelete}
        onMoreReplies={loadReplies}
      />
    ),
    [threads, ownId, sending, isResting, like, reply, edit, askToDelete, loadReplies],
  );

  return (
    <SocialPage>
      <SocialList
        ref={flatList}
        // Rows that aren't drawn yet are far away: there is no need to scroll.
        onScrollToIndexFailed={() => {}}
        list={{ ...list, rows }}
        renderRow={renderComment}
        initialNumToRender={10}
        maxToRenderPerBatch={10}
        windowSize={5}
        onEndReachedThreshold={0.5}
        onRefresh={() => {
          reloadPost();
          list.refresh();
        }}
        skeleton={
          <ActivityIndicator accessibilityLabel="Loading comments" color={accent} style={styles.wait} />
        }
        empty={<Note title="No comments yet" />}
        ListHeaderComponent={
          <>
            <PostBlock post={post} onComment={focusField} />
            <View style={styles.order}>
              <Touchable onPress={toggleFilter} style={[styles.filter, { backgroundColor: box }]}>
                <SocialText fontSize="body">{filter ? 'Top' : 'Recent'}</SocialText>
                <SocialIcon name="swap-vertical" size={4} />
              </Touchable>
              {/* The second press of a glove would bring the old order back. */}
              <PressCover key={filter} />
            </View>
          </>
        }
        style={styles.list}
      />
      <CommentInput
        ref={field}
        writing={writing}
        // Waits until the keyboard has closed. Tries twice, since a row far down is only drawn on the way there.
        onPosted={comment => [500, 1200].forEach(ms => setTimeout(() => show(comment), ms))}
        opensKeyboard={opensKeyboard}
      />
    </SocialPage>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  wait: { padding: 24 },
  order: { alignSelf: 'flex-end', marginRight: 16 },
  filter: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: thumb,
    paddingHorizontal: 16,
    borderRadius: thumb / 2,
  },
});
