import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs';
import { useNavigation, type ParamListBase } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import type { FlatList } from 'react-native';

import { prefetchPictures } from '@/platform/CachedImage';
import type { FeedPost, SocialPost } from '@/records/social';
import { socialService } from '@/services/socialService';

import { JobFeedCard } from '../jobs/JobFeedCard';
import { SocialPage } from '../look/SocialPage';
import { actingId } from '../people/useActing';
import { toFeedPost } from '../posts/feedPost';
import { PostCard } from '../posts/PostCard';
import { PostList } from '../posts/PostList';
import { HomeHeader } from './HomeHeader';

/** Pictures to load ahead, so that they are there when the user scrolls to them. */
function picturesOf(post: SocialPost) {
  const { images, user } = toFeedPost(post, 0);
  return [...images, user.profile_pic];
}

async function load(page: number) {
  const answer = await socialService.fetchPosts({ page, user_id: actingId() });
  void prefetchPictures(answer.posts?.flatMap(picturesOf) ?? []);
  return answer;
}

const signInHasEnded = {
  failureTitle: 'Your sign-in has ended. Please press “Sign Out” in the menu, and sign in again.',
  failureAdvice: '',
};

const drawRow = (post: FeedPost) =>
  post.feed_type === 3 && post.job ? (
    <JobFeedCard job={post.job} user={post.user} />
  ) : (
    <PostCard post={post} />
  );

/** The posts and adverts for the acting profile. */
export function HomeFeedScreen() {
  const list = useRef<FlatList<FeedPost>>(null);
  const navigation = useNavigation<BottomTabNavigationProp<ParamListBase>>();
  const [isSignedOut, setIsSignedOut] = useState(false);
  const loadPage = (page: number) =>
    load(page).catch((failure: { status?: unknown } | undefined) => {
      setIsSignedOut(failure?.status === 401);
      throw failure;
    });
  useEffect(
    () =>
      // A hidden list can't scroll: this waits until the tab is in front.
      navigation.addListener('tabPress', () =>
        requestAnimationFrame(() => list.current?.scrollToOffset({ offset: 0 })),
      ),
    [navigation],
  );
  return (
    <SocialPage header={<HomeHeader />}>
      <PostList
        isNews
        ref={list}
        load={loadPage}
        renderPost={drawRow}
        empty={<></>}
        {...(isSignedOut && signInHasEnded)}
      />
    </SocialPage>
  );
}
