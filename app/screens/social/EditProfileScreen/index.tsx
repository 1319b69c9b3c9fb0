import { SocialPage } from '../look/SocialPage';

export const EditProfileScreen = () => <SocialPage title="Edit profile" />;
