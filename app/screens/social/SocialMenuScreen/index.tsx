import { SocialPage } from '../look/SocialPage';

export const SocialMenuScreen = () => <SocialPage title="Menu" />;
