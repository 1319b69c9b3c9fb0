import { useState, type PropsWithChildren } from 'react';
import { Image, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { images } from '@/assets/images';
import { Touchable } from '@/components/atoms/Touchable';
import { CustomPopupUsersMenu } from '@/components/organisms/CustomPopupUsersMenu';
import { UserRole } from '@/constants/userRoles';
import { useAppSelector } from '@/store/hooks';
import type { AccountUser } from '@/store/records/account';
import { activeUser } from '@/store/selectors';
import { colors } from '@/theme';

/** Whose picture greets a user: mostly the company's. */
function pictureOf(user: AccountUser | undefined): string | undefined {
  if (user?.role === UserRole.Installer || user?.role === UserRole.Client) return user.profile_picture;
  const profile = user?.role === UserRole.Signatory ? user.signatory : user?.driver;
  return profile?.client?.user?.profile_picture;
}

export function WelcomePicture({ size }: { size: number }) {
  const user = useAppSelector(activeUser);
  const uri = pictureOf(user);
  // A logo is shown whole, with some white around it.
  const isLogo = uri && user?.role !== UserRole.Installer;
  return (
    <View style={[styles.disc, { width: size, height: size, borderRadius: size / 2 }]}>
      <Image
        source={uri ? { uri } : images.dummyUser}
        resizeMode={isLogo ? 'contain' : 'cover'}
        style={isLogo ? styles.logo : styles.portrait}
      />
    </View>
  );
}

/** A card that greets the user. A tap on it leads to the other accounts of this device. */
export function WelcomeFrame({ style, children }: PropsWithChildren<{ style: StyleProp<ViewStyle> }>) {
  const [isSwitcherOpen, setIsSwitcherOpen] = useState(false);
  return (
    <>
      <Touchable
        accessibilityHint="Switches the account"
        onPress={() => setIsSwitcherOpen(isOpen => !isOpen)}
        style={[styles.card, style]}
      >
        {children}
      </Touchable>
      <CustomPopupUsersMenu isVisible={isSwitcherOpen} setIsVisible={setIsSwitcherOpen} />
    </>
  );
}

const styles = StyleSheet.create({
  card: { backgroundColor: colors.primary },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  logo: { width: '74%', height: '74%' },
  portrait: { width: '100%', height: '100%' },
});
