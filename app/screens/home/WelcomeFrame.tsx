import type { PropsWithChildren } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { images } from '@/assets/images';
import { sidebarIcons } from '@/assets/sidebarIcons';
import { IconWidget } from '@/components/icons/IconWidget';
import { RemoteImage } from '@/components/media/RemoteImage';
import { RatioImage } from '@/components/media/RatioImage';
import { ThemedText } from '@/components/text/ThemedText';
import { Touchable } from '@/components/buttons/Touchable';
import { useAccountSwitcher } from '@/components/dialogs/CustomPopupUsersMenu/AccountSwitcher';
import { UserRole } from '@/constants/userRoles';
import { useAppSelector } from '@/store/hooks';
import type { AccountUser } from '@/records/account';
import { openCommunity } from '@/store/community';
import { activeUser } from '@/store/selectors';
import { colors, fonts, gap, radius, spacing, thumb } from '@/theme';

/** The picture on the card: for drivers and managers their company's, for others their own. */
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

/** Shows that a tap on the card switches the account. */
export const SwitchIcon = () => (
  <RatioImage source={images.replace} w={6} h={6} resizeMode="contain" tintColor={colors.white} />
);

type FrameProps = PropsWithChildren<{
  /** Style of the whole card. */
  style: StyleProp<ViewStyle>;
  /** Style of the part above the foot. */
  contentStyle: StyleProp<ViewStyle>;
}>;

/** The card that greets the user. A tap opens the accounts of this device, one on its foot the drivers' network. */
export const WelcomeFrame = ({ style, contentStyle, children }: FrameProps) => (
  <View style={[styles.card, style]}>
    <Touchable
      accessibilityHint="Switches the account"
      onPress={useAccountSwitcher()}
      style={[styles.content, contentStyle]}
    >
      {children}
    </Touchable>
    <Touchable onPress={openCommunity} style={styles.community}>
      <RatioImage source={sidebarIcons.socialCommunity} w={5} h={5} tintColor={colors.white} />
      <ThemedText color={colors.white} fontFamily={fonts.ltHeavy}>
        Community
      </ThemedText>
      <IconWidget name="arrow-right" size={3.5} color={colors.white} />
    </Touchable>
  </View>
);

const styles = StyleSheet.create({
  card: { alignSelf: 'center', borderRadius: radius.panel, backgroundColor: colors.primary },
  content: { alignItems: 'center', padding: spacing(3) },
  community: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: gap.words,
    minHeight: thumb,
    marginHorizontal: spacing(3),
    borderTopWidth: 1,
    borderTopColor: colors.borderGreyWithOpacity,
  },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  // A logo is shown whole, with some white around it.
  logo: { width: '74%', height: '74%' },
  portrait: { width: '100%', height: '100%' },
});
