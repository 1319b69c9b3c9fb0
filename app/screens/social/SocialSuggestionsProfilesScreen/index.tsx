import { SocialPage } from '../look/SocialPage';

export const SocialSuggestionsProfilesScreen = () => <SocialPage title="Suggested Profiles" />;
