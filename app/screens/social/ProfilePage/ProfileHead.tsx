import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { VectorIconBtn } from '@/components/buttons/VectorIconBtn';
import { useHeaderPlace } from '@/components/layout/headerPlace';
import { goBack, navigate, socialScreens, type ScreenProps } from '@/navigation';
import { isSet } from '@/records/social';
import { colors, gap, heightRatio } from '@/theme';

import { usePalette } from '../look/palette';
import { SocialButton } from '../look/SocialButton';
import { SocialText } from '../look/SocialText';
import { Avatar } from '../people/Avatar';
import { Cover } from '../people/Cover';
import { follow } from '../people/follow';
import { PersonButton } from '../people/PersonButton';
import { pictureOf } from '../people/pictureOf';
import type { Profile } from './useProfile';

export type Known = ScreenProps<typeof socialScreens.profile>['route']['params'];

type Props = {
  profile: Profile;
  /** What the link to the profile knew, until it is loaded. */
  known: Known;
  isOwn: boolean;
  hasBack: boolean;
  reload: () => void;
};

/** The upper part of a profile: picture, name and buttons. */
export function ProfileHead({ profile, known, isOwn, hasBack, reload }: Props) {
  const { page } = usePalette();
  const { user } = profile;
  const picture = pictureOf({
    drovik: user.drovik,
    profile_pic: user.profile_pic || (isSet(user.drovik) ? undefined : known.user_avatar),
  });
  return (
    <View>
      <Cover uri={user.cover_pic} height={120} />
      {hasBack && <BackDisc />}
      <View style={[styles.picture, { borderColor: page, backgroundColor: page }]}>
        <Avatar picture={picture} size={pictureSize} />
      </View>
      <View style={styles.about}>
        <View>
          <SocialText accessibilityRole="header" fontSize="title" fontWeight="700">
            {user.full_name || known.user_name || 'User'}
          </SocialText>
          <SocialText color="faded">@{user.username || known.user_username || 'username'}</SocialText>
        </View>
        {user.description ? (
          <ScrollView nestedScrollEnabled style={styles.bio}>
            <SocialText>{user.description}</SocialText>
          </ScrollView>
        ) : null}
        {isOwn ? <OwnButtons /> : <Follow profile={profile} reload={reload} />}
      </View>
    </View>
  );
}

/** The back button, which lies on the cover. */
const BackDisc = () => (
  <View ref={useHeaderPlace()} collapsable={false} style={styles.back}>
    <VectorIconBtn
      name="chevron-back"
      iconType="Ionicons"
      size={6}
      color={colors.white}
      onPress={() => goBack()}
    />
  </View>
);

const ownScreens = [
  { label: 'Edit profile', screen: socialScreens.editProfile },
  { label: 'Followers', screen: socialScreens.followers },
  { label: 'Blocked', screen: socialScreens.blockedUsers },
] as const;

const OwnButtons = () => (
  <View style={styles.buttons}>
    {ownScreens.map(({ label, screen }) => (
      <SocialButton
        key={label}
        look="outlined"
        h={5}
        fontSize="body"
        style={styles.button}
        onPress={() => navigate(screen)}
      >
        {label}
      </SocialButton>
    ))}
  </View>
);

function Follow({ profile, reload }: Pick<Props, 'profile' | 'reload'>) {
  // What was pressed, until the profile is loaded again.
  const [pressed, setPressed] = useState<{ profile: Profile; isFollowing: boolean }>();
  const wasFollowing = isSet(profile.user.followed);
  const isFollowing = pressed?.profile === profile ? pressed.isFollowing : wasFollowing;
  return (
    <View style={styles.buttons}>
      <PersonButton
        user={profile.user}
        label={isFollowing ? 'Following' : 'Follow'}
        look={isFollowing ? 'outlined' : 'filled'}
        send={() => follow(profile.user, !isFollowing)}
        show={() => setPressed({ profile, isFollowing: !isFollowing })}
        takeBack={() => setPressed(undefined)}
        onDone={reload}
        done={({ isPending, text }) => (isPending ? text : undefined)}
        failed="Failed to update follow status"
      />
    </View>
  );
}

const pictureSize = 100;

const styles = StyleSheet.create({
  back: {
    position: 'absolute',
    top: 8,
    left: 8,
    borderRadius: 22,
    // Dark, since white can't be read on every cover.
    backgroundColor: 'rgba(0, 0, 0, 0.45)',
  },
  picture: { alignSelf: 'flex-start', marginTop: -54, marginLeft: 12, borderWidth: 4, borderRadius: 54 },
  about: { gap: 10, paddingTop: 6, paddingBottom: 12, paddingHorizontal: 16 },
  // A long text scrolls: the posts below need their room.
  bio: { flexGrow: 0, maxHeight: heightRatio(15) },
  buttons: { flexDirection: 'row', gap: gap.words },
  button: { flex: 1 },
});
