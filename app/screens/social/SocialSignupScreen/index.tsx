import { SocialPage } from '../look/SocialPage';

export const SocialSignupScreen = () => <SocialPage title="Sign Up" />;
