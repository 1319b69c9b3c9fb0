import { SocialPage } from '../look/SocialPage';

export const AllSocialPagesScreen = () => <SocialPage title="Pages" />;
