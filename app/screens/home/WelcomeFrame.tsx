import type { PropsWithChildren } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { images } from '@/assets/images';
import { sidebarIcons } from '@/assets/sidebarIcons';
import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { IconWidget } from '@/components/icons/IconWidget';
import { RemoteImage } from '@/components/media/RemoteImage';
import { RatioImage } from '@/components/media/RatioImage';
import { Touchable } from '@/components/buttons/Touchable';
import { useAccountSwitcher } from '@/components/dialogs/CustomPopupUsersMenu/AccountSwitcher';
import { UserRole } from '@/constants/userRoles';
import { useAppSelector } from '@/store/hooks';
import type { AccountUser } from '@/records/account';
import { openCommunity } from '@/store/community';
import { activeUser } from '@/store/selectors';
import { colors, fonts, spacing, thumb } from '@/theme';

/** Drivers and managers are greeted by their company's picture, others by their own. */
function pictureOf(user: AccountUser | undefined): { uri?: string; isLogo?: boolean } {
  if (user?.role === UserRole.Client) return { uri: user.profile_picture, isLogo: true };
  const profile = user?.role === UserRole.Signatory ? user.signatory : user?.driver;
  if (user?.role === UserRole.Installer || !profile) return { uri: user?.profile_picture };
  return { uri: profile.client?.user?.profile_picture, isLogo: true };
}

export function WelcomePicture({ size }: { size: number }) {
  const { uri, isLogo } = pictureOf(useAppSelector(activeUser));
  return (
    <View style={[styles.disc, { width: size, height: size, borderRadius: size / 2 }]}>
      <RemoteImage
        source={uri ? { uri } : images.dummyUser}
        resizeMode={uri && isLogo ? 'contain' : 'cover'}
        style={uri && isLogo ? styles.logo : styles.portrait}
      />
    </View>
  );
}

/** Shows on a card that a tap switches the account. */
export const SwitchIcon = () => (
  <RatioImage source={images.replace} w={6} h={6} resizeMode="contain" tintColor={colors.white} />
);

/** The way to the drivers' network. */
const CommunityButton = ({ style }: { style: StyleProp<ViewStyle> }) => (
  <ButtonWidget
    bg={colors.transparent}
    borderWidth={1}
    borderColor={colors.white}
    fontFamily={fonts.ltHeavy}
    fontSize={14}
    leftIcon={<RatioImage source={sidebarIcons.socialCommunity} w={5} h={5} tintColor={colors.white} />}
    rightIcon={<IconWidget name="arrow-right" size={3.5} color={colors.white} />}
    onPress={openCommunity}
    style={[styles.community, style]}
  >
    Community
  </ButtonWidget>
);

/** What a card leaves free for the button. */
export const CommunityRoom = () => <View style={styles.room} />;

type FrameProps = PropsWithChildren<{
  style: StyleProp<ViewStyle>;
  /** Puts the button over the `CommunityRoom`: within the card, which is a button itself, a screen reader can't reach it. */
  communityPlace: StyleProp<ViewStyle>;
}>;

/** A card that greets the user. A tap on it leads to the other accounts of this device. */
export const WelcomeFrame = ({ style, communityPlace, children }: FrameProps) => (
  <View style={styles.frame}>
    <Touchable
      accessibilityHint="Switches the account"
      onPress={useAccountSwitcher()}
      style={[styles.card, style]}
    >
      {children}
    </Touchable>
    <CommunityButton style={communityPlace} />
  </View>
);

const styles = StyleSheet.create({
  frame: { alignSelf: 'center' },
  card: { backgroundColor: colors.primary },
  room: { height: thumb },
  community: { position: 'absolute', gap: spacing(1), height: thumb },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  // Shown whole, with some white around it.
  logo: { width: '74%', height: '74%' },
  portrait: { width: '100%', height: '100%' },
});
