import { SocialPage } from '../look/SocialPage';

export const FollowersList = () => <SocialPage title="Followers" />;
