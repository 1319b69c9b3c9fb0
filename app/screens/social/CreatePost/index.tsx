import type { ScreenProps, socialScreens } from '@/navigation';

import { EditPost } from './EditPost';
import { NewPost } from './NewPost';

/** Writes a new post, or changes the caption of one. */
export function CreatePost({ route: { params = {} } }: ScreenProps<typeof socialScreens.createPost>) {
  const { editMode, postId, initialCaption, post } = params;
  return editMode && postId ? (
    <EditPost postId={postId} initialCaption={initialCaption} post={post} />
  ) : (
    <NewPost />
  );
}
