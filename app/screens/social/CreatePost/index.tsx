import { SocialPage } from '../look/SocialPage';

export const CreatePost = () => <SocialPage title="New Post" />;
