import { SocialPage } from '../look/SocialPage';

export const AllJobsScreen = () => <SocialPage title="Jobs" />;
