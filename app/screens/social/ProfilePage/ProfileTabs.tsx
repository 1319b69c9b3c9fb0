import { useCallback, useMemo } from 'react';

import { SwipedTabs } from '@/components/layout/SwipedTabs';
import type { Id } from '@/records/common';
import type { FeedPost } from '@/records/social';
import { socialService } from '@/services/socialService';

import { Note } from '../look/Note';
import { usePalette } from '../look/palette';
import { pictureOf } from '../people/pictureOf';
import { actingId } from '../people/useActing';
import { PostCard } from '../posts/PostCard';
import { PostList } from '../posts/PostList';
import { FinishProfileSection } from './FinishProfileSection';
import type { useFolding } from './FoldingHead';
import type { Known } from './ProfileHead';
import type { Profile } from './useProfile';

type Props = {
  profile: Profile;
  known: Known;
  isOwn: boolean;
  folding: ReturnType<typeof useFolding>;
};

const postsOf = (type: 0 | 1 | 2) => (user_id: Id, page: number) =>
  socialService.fetchUserPosts({ page, type, user_id, logged_in_user: actingId() });

const tabs = [
  { title: 'Posts', load: postsOf(0), icon: 'chatbubble-outline', line: 'When you post posts, they' },
  {
    title: 'Replies',
    load: (user_id: Id, page: number) => socialService.getUserActivityPosts({ user_id, page }),
    icon: 'chatbubbles-outline',
    line: 'When you reply to posts, they',
  },
  { title: 'Media', load: postsOf(2), icon: 'images-outline', line: 'When you post media, it' },
  { title: 'Reposts', load: postsOf(1), icon: 'repeat-outline', line: 'When you repost posts, they' },
];

/** A profile's posts, replies, photos and reposts. */
export function ProfileTabs({ profile, known, isOwn, folding }: Props) {
  const { page, faded, accent, line } = usePalette();
  const { id, full_name, profile_pic, drovik } = profile.user;
  const name = full_name || known.user_name;
  const commenter = useMemo(
    () => ({ name, picture: pictureOf({ profile_pic, drovik }) }),
    [name, profile_pic, drovik],
  );
  const drawReply = useCallback(
    (post: FeedPost) => <PostCard post={post} commenter={commenter} />,
    [commenter],
  );
  return (
    <SwipedTabs
      isLazy
      onShow={folding.unfold}
      palette={{ page, text: faded, accent, line }}
      tabs={tabs.map(tab => ({
        title: tab.title,
        content: (
          <PostList
            load={number => tab.load(id, number)}
            renderPost={tab.title === 'Replies' ? drawReply : undefined}
            onScroll={folding.follow}
            ListHeaderComponent={
              isOwn && tab.title === 'Posts' ? <FinishProfileSection profile={profile} /> : undefined
            }
            empty={
              <Note
                icon={tab.icon}
                title={`No ${tab.title.toLowerCase()} yet`}
                line={`${tab.line} will show up here`}
              />
            }
          />
        ),
      }))}
    />
  );
}
