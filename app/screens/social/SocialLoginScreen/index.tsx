import { SocialPage } from '../look/SocialPage';

export const SocialLoginScreen = () => <SocialPage title="Sign In" />;
