import { SocialPage } from '../look/SocialPage';

export const ProfilePage = () => <SocialPage title="Profile" />;
