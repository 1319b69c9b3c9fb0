import { SocialPage } from '../look/SocialPage';

export const SocialSignupScreen2 = () => <SocialPage title="Profile Setup" />;
