import { SocialPage } from '../look/SocialPage';

export const PostDetail = () => <SocialPage title="Post" />;
