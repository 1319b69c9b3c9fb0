import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import type { ScreenProps, socialScreens } from '@/navigation';
import { isSet } from '@/records/social';

import { Loading } from '../look/Loading';
import { Note } from '../look/Note';
import { SocialHeader } from '../look/SocialHeader';
import { SocialPage } from '../look/SocialPage';
import { FoldingHead, useFolding } from './FoldingHead';
import { ProfileHead } from './ProfileHead';
import { ProfileTabs } from './ProfileTabs';
import { useProfile } from './useProfile';

type Props = ScreenProps<typeof socialScreens.profile> & {
  /** The profile is a tab of the dashboard, so there is no way back. */
  isTab?: boolean;
};

/** A person or a page of the network: who that is, and what they have posted. */
export function ProfilePage({ route: { params }, isTab = false }: Props) {
  const { profile, isOwn, hasFailed, reload } = useProfile(params.user_id);
  const folding = useFolding();

  if (!profile)
    return (
      <SocialPage title={params.user_name} hasBack={!isTab}>
        {hasFailed ? <Failure /> : <Loading text="Loading profile..." />}
      </SocialPage>
    );

  const { user } = profile;
  const isLocked = isSet(user.account_type) && !isOwn && !isSet(user.followed);
  return (
    <SocialPage header={null}>
      {folding.isFolded && !isTab && <SocialHeader title={user.full_name} />}
      <FoldingHead folding={folding}>
        <ProfileHead profile={profile} known={params} isOwn={isOwn} hasBack={!isTab} reload={reload} />
      </FoldingHead>
      {isLocked ? (
        <Note
          icon="lock-closed-outline"
          title="This profile is private"
          line="Only followers can see this user's posts, replies, media, and reposts."
        />
      ) : (
        <ProfileTabs profile={profile} known={params} isOwn={isOwn} folding={folding} />
      )}
    </SocialPage>
  );
}

/** Says that the profile couldn't be loaded, and goes back by itself, unless the user has moved on. */
function Failure() {
  const navigation = useNavigation();
  useEffect(() => {
    const timer = setTimeout(() => {
      if (navigation.isFocused() && navigation.canGoBack()) navigation.goBack();
    }, 2000);
    return () => clearTimeout(timer);
  }, [navigation]);
  return (
    <Note
      icon="cloud-offline-outline"
      title="Failed to load user information"
      line="Redirecting back to dashboard..."
    />
  );
}
