import { SocialPage } from '../look/SocialPage';

export const JobDetailScreen = () => <SocialPage title="Job Details" />;
