import { SocialPage } from '../look/SocialPage';

export const SocialPageCreateScreen = () => <SocialPage title="Create Page" />;
