import { SocialPage } from '../look/SocialPage';

export const BlockedUsersList = () => <SocialPage title="Blocked" />;
