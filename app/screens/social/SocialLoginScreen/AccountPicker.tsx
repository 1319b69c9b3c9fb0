import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';

import { images } from '@/assets/images';
import { VectorIconBtn } from '@/components/buttons/VectorIconBtn';
import { ModalFrame } from '@/components/dialogs/ModalFrame';
import type { AccountUser } from '@/records/account';
import { sameId } from '@/records/common';
import { useAppSelector } from '@/store/hooks';
import { colors, globalStyles, heightRatio, radius, spacing, widthRatio } from '@/theme';

import { usePalette } from '../look/palette';
import { SocialText } from '../look/SocialText';
import { PersonRow } from '../people/PersonRow';

type Props = {
  isOpen: boolean;
  close: () => void;
  /** The account for which a profile is being made. The others are disabled meanwhile: each press makes one. */
  busy?: AccountUser;
  onPick: (user: AccountUser) => void;
};

const title = 'Select User Account';

/** The fleet accounts that are signed in on this device. */
export function AccountPicker({ isOpen, close, busy, onPick }: Props) {
  const { card, text, good } = usePalette();
  const accounts = useAppSelector(state => state.auth.allLoggedInUsers);
  return (
    <ModalFrame
      isVisible={isOpen}
      setIsVisible={busy ? undefined : close}
      animation="slide"
      veil="rgba(0, 0, 0, 0.5)"
      label={title}
    >
      <View style={[styles.card, { backgroundColor: card }]}>
        <View style={styles.head}>
          <SocialText accessibilityRole="header" fontSize="heading" fontWeight="700" style={styles.title}>
            {title}
          </SocialText>
          <VectorIconBtn
            name="close"
            iconType="Ionicons"
            size={7}
            color={text}
            isDisabled={busy !== undefined}
            onPress={close}
            style={globalStyles.iconButton}
          />
        </View>
        <ScrollView style={styles.list}>
          {accounts.map(({ user }) => {
            const isBusy = sameId(user.id, busy?.id);
            return (
              <View key={user.id} style={[styles.account, isBusy && { borderColor: good }]}>
                <PersonRow
                  picture={user.profile_picture ? { uri: user.profile_picture } : images.logo}
                  name={user.full_name || user.name || 'User'}
                  line={`${user.email || 'No email'}\n${user.user_role || user.role || 'User'}`}
                  right={isBusy && <ActivityIndicator color={good} accessibilityLabel="Loading" />}
                  isDisabled={busy !== undefined}
                  onPress={() => onPick(user)}
                />
              </View>
            );
          })}
          {accounts.length === 0 && (
            <SocialText color="faded" textAlign="center" style={styles.none}>
              No logged-in users found
            </SocialText>
          )}
        </ScrollView>
      </View>
    </ModalFrame>
  );
}

const styles = StyleSheet.create({
  card: {
    width: widthRatio(90),
    maxHeight: heightRatio(80),
    paddingVertical: spacing(3),
    borderRadius: radius.panel,
  },
  head: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: widthRatio(4) },
  title: { flex: 1 },
  list: { flexGrow: 0 },
  account: {
    marginHorizontal: 6,
    borderWidth: 2,
    borderColor: colors.transparent,
    borderRadius: radius.field,
  },
  none: { padding: widthRatio(6) },
});
