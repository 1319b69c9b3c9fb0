import { SocialPage } from '../look/SocialPage';

export const NotificationActivityScreen = () => <SocialPage title="Notifications" />;
