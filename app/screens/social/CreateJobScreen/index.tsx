import { SocialPage } from '../look/SocialPage';

export const CreateJobScreen = () => <SocialPage title="Create Job" />;
