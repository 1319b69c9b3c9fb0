import { socialService } from '@/services/socialService';

import { Note } from '../look/Note';
import { SocialPage } from '../look/SocialPage';
import { actingId } from '../people/useActing';
import { PostList } from '../posts/PostList';

const load = (page: number) => socialService.getSavedPosts({ user_id: actingId(), page });

export const SavedPostsScreen = () => (
  <SocialPage header={null}>
    <PostList load={load} reloads="always" empty={<Note title="No saved posts yet" />} />
  </SocialPage>
);
