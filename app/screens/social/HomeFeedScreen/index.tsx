import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs';
import { useNavigation, type ParamListBase } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import type { FlatList } from 'react-native';

import { prefetchPictures } from '@/platform/CachedImage';
import type { SocialPost } from '@/records/social';
import { socialService } from '@/services/socialService';

import { JobFeedCard } from '../jobs/JobFeedCard';
import { SocialPage } from '../look/SocialPage';
import { actingId } from '../people/useActing';
import { toFeedPost, type FeedPost } from '../posts/feedPost';
import { PostCard } from '../posts/PostCard';
import { PostList } from '../posts/PostList';
import { HomeHeader } from './HomeHeader';

/** So that pictures are there when they are scrolled to. */
function picturesOf(post: SocialPost) {
  const { images, user } = toFeedPost(post, 0);
  return [...images, user.profile_pic];
}

async function load(page: number) {
  const answer = await socialService.fetchPosts({ page, user_id: actingId() });
  void prefetchPictures(answer.posts?.flatMap(picturesOf) ?? []);
  return answer;
}

const drawRow = (post: FeedPost) =>
  post.feed_type === 3 && post.job ? (
    <JobFeedCard job={post.job} user={post.user} />
  ) : (
    <PostCard post={post} />
  );

/** What the network has for whoever acts: posts and adverts. */
export function HomeFeedScreen() {
  const list = useRef<FlatList<FeedPost>>(null);
  const navigation = useNavigation<BottomTabNavigationProp<ParamListBase>>();
  useEffect(
    () =>
      // Once the tab is in front: what lies hidden doesn't scroll.
      navigation.addListener('tabPress', () =>
        requestAnimationFrame(() => list.current?.scrollToOffset({ offset: 0 })),
      ),
    [navigation],
  );
  return (
    <SocialPage header={<HomeHeader />}>
      <PostList isNews ref={list} load={load} renderPost={drawRow} empty={<></>} />
    </SocialPage>
  );
}
