import type { ScreenProps, socialScreens } from '@/navigation';

import { SocialPage } from '../look/SocialPage';

export const ProfilePage = (_: ScreenProps<typeof socialScreens.profile> & { isTab?: boolean }) => (
  <SocialPage title="Profile" />
);
