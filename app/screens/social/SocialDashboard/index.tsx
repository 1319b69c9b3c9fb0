import { SocialPage } from '../look/SocialPage';

export const SocialDashboard = () => <SocialPage title="Home" />;
