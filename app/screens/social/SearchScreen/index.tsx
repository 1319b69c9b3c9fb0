import { SocialPage } from '../look/SocialPage';

export const SearchScreen = () => <SocialPage title="Search" />;
