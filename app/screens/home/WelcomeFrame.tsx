import type { PropsWithChildren } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { images } from '@/assets/images';
import { RemoteImage } from '@/components/media/RemoteImage';
import { RatioImage } from '@/components/media/RatioImage';
import { Touchable } from '@/components/buttons/Touchable';
import { useAccountSwitcher } from '@/components/dialogs/CustomPopupUsersMenu/AccountSwitcher';
import { UserRole } from '@/constants/userRoles';
import { useAppSelector } from '@/store/hooks';
import type { AccountUser } from '@/records/account';
import { activeUser } from '@/store/selectors';
import { colors } from '@/theme';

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

/** A card that greets the user. A tap on it leads to the other accounts of this device. */
export const WelcomeFrame = ({ style, children }: PropsWithChildren<{ style: StyleProp<ViewStyle> }>) => (
  <Touchable
    accessibilityHint="Switches the account"
    onPress={useAccountSwitcher()}
    style={[styles.card, style]}
  >
    {children}
  </Touchable>
);

const styles = StyleSheet.create({
  card: { backgroundColor: colors.primary },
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
