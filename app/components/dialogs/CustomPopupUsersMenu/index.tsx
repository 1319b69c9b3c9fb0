import { ScrollView, StyleSheet, View } from 'react-native';

import { images } from '@/assets/images';
import { RatioImage } from '@/components/media/RatioImage';
import { ThemedText } from '@/components/text/ThemedText';
import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { ModalFrame } from '@/components/dialogs/ModalFrame';
import { useLogout } from '@/hooks/useLogout';
import { useTurn } from '@/hooks/useTurn';
import { navigate, screens } from '@/navigation';
import { PressCover } from '@/platform/PressCover';
import { switchAccount } from '@/store/accounts';
import { useAppSelector } from '@/store/hooks';
import type { AccountSession } from '@/records/account';
import { sameId } from '@/records/common';
import { colors, fonts, heightRatio, radius, shadows, spacing, widthRatio } from '@/theme';

import { SingleAccountItem } from './SingleAccountItem';

/** With more accounts than this, "Add Account" disappears. */
const mostBeforeAdding = 5;

type Props = { isVisible: boolean; setIsVisible: (isVisible: boolean) => void };

/** Lists the accounts that are signed in on this device, and switches between them. */
export function CustomPopupUsersMenu({ isVisible, setIsVisible }: Props) {
  const active = useAppSelector(state => state.auth.activeUserData.user);
  const accounts = useAppSelector(state => state.auth.allLoggedInUsers);
  const { isLeaving, logOut } = useLogout();
  const others = accounts.filter(account => !sameId(account.user.id, active?.id));
  // Pop-ups that greet the next account after a logout wait until this is closed.
  useTurn(isVisible);

  function switchTo(account: AccountSession) {
    switchAccount(account);
    setIsVisible(false);
  }

  function addAccount() {
    navigate(screens.main.addNewAccount);
    setIsVisible(false);
  }

  return (
    <ModalFrame
      isVisible={isVisible}
      setIsVisible={setIsVisible}
      veil={colors.blackOpacity}
      closesOutside
      label="Accounts"
    >
      <View style={styles.card}>
        <ThemedText style={styles.caption}>Using</ThemedText>
        {active && <SingleAccountItem user={active} />}
        {others.length > 0 && <ThemedText style={styles.caption}>Switch</ThemedText>}
        <ScrollView style={styles.others}>
          {others.map(account => (
            <SingleAccountItem
              key={account.user.id}
              user={account.user}
              isDimmed={account.user.email === active?.email}
              label={`Switch to ${account.user.full_name}`}
              onPress={() => switchTo(account)}
            />
          ))}
        </ScrollView>
        <View style={styles.foot}>
          {accounts.length <= mostBeforeAdding ? (
            <ButtonWidget
              {...footButton}
              color={colors.primary}
              leftIcon={<RatioImage source={images.addPlus} w={5} h={5} resizeMode="contain" />}
              onPress={addAccount}
            >
              Add Account
            </ButtonWidget>
          ) : (
            <View />
          )}
          <ButtonWidget
            {...footButton}
            color={colors.red3}
            leftIcon={<RatioImage source={images.remove} w={5} h={5} resizeMode="contain" />}
            isLoading={isLeaving}
            onPress={() => void logOut()}
          >
            Logout
          </ButtonWidget>
        </View>
      </View>
      {/* After a logout, the second press of a glove would fall on the next account. */}
      <PressCover key={active?.id} />
    </ModalFrame>
  );
}

const footButton = { bg: colors.transparent, fontSize: 14, fontFamily: fonts.ltHeavy, h: 5.5 };

const styles = StyleSheet.create({
  card: {
    ...shadows[6],
    width: widthRatio(85),
    maxHeight: heightRatio(85),
    padding: spacing(4),
    borderRadius: radius.panel,
    backgroundColor: colors.white,
  },
  caption: { color: colors.textGrey, fontFamily: fonts.ltHeavy, marginTop: spacing(2) },
  others: { flexGrow: 0, flexShrink: 1 },
  foot: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginTop: spacing(3),
    paddingTop: spacing(2),
    borderTopWidth: 1,
    borderTopColor: colors.lightGrey,
  },
});
