import { LoadFailure } from '@/components/lists/LoadFailure';
import { useAnswer } from '@/hooks/useAnswer';
import { useOnReturn } from '@/hooks/useOnReturn';
import type { ScreenProps, socialScreens } from '@/navigation';
import { isSet } from '@/records/social';
import { answerOf } from '@/services/api';
import { socialService } from '@/services/socialService';

import { Loading } from '../look/Loading';
import { Note } from '../look/Note';
import { usePalette } from '../look/palette';
import { SocialIcon } from '../look/SocialIcon';
import { SocialPage } from '../look/SocialPage';
import { actingId } from '../people/useActing';
import { nextMoment, toFeedPost } from '../posts/feedPost';
import { PostWithComments } from './PostWithComments';
import { useComments } from './useComments';

/** One post with its comments. */
export function PostDetail({ route }: ScreenProps<typeof socialScreens.postDetail>) {
  const { postId, repost_id, openKeyboard, post: known } = route.params;
  const { isDark } = usePalette();
  const { lastAnswer: post = known, ...loading } = useAnswer(postId, async () => {
    const askedAt = nextMoment();
    const asked = { post_id: postId, logged_in_user: actingId(), repost_id };
    try {
      const answer = await socialService.getPostDetails(asked);
      return answer.post && toFeedPost(answer.post, askedAt);
    } catch (failure) {
      // The post was deleted: another try wouldn't help.
      if (answerOf(failure)?.status === 404) return 'gone';
      throw failure;
    }
  });
  const comments = useComments(postId);
  function retry() {
    loading.retry();
    comments.list.retry();
  }
  // On return, the caption may have been changed, or the author followed.
  useOnReturn(loading.retry);

  if (!post) {
    return (
      <SocialPage>
        {loading.hasFailed ? <LoadFailure isDark={isDark} onRefresh={retry} /> : <Loading />}
      </SocialPage>
    );
  }
  if (post === 'gone' || isSet(post.blocked)) {
    return (
      <SocialPage right={<SocialIcon name="lock-closed-outline" size={6} />}>
        <Note icon="lock-closed" title="Content Not Available" line="This content is not available" />
      </SocialPage>
    );
  }
  return (
    <PostWithComments
      loaded={post}
      reloadPost={loading.retry}
      comments={comments}
      opensKeyboard={openKeyboard}
    />
  );
}
