import { SocialPage } from '../look/SocialPage';

export const WellcomeScreenSocial = () => <SocialPage title="Welcome" />;
