import { Image, StyleSheet, View } from 'react-native';

import { images } from '@/assets/images';
import { RatioImage } from '@/components/atoms/RatioImage';
import { ThemedText } from '@/components/atoms/ThemedText';
import { Touchable } from '@/components/atoms/Touchable';
import type { AccountUser } from '@/store/records/account';
import { colors, fonts, spacing, widthRatio } from '@/theme';

type Props = {
  user: AccountUser;
  /** Another account: a tap switches to it. */
  onSwitch?: () => void;
  isDimmed?: boolean;
};

export function SingleAccountItem({ user, onSwitch, isDimmed }: Props) {
  return (
    <Touchable
      accessibilityLabel={onSwitch && `Switch to ${user.full_name}`}
      isDisabled={!onSwitch}
      onPress={onSwitch}
      style={[styles.row, isDimmed && styles.dimmed]}
    >
      <Image
        source={user.profile_picture ? { uri: user.profile_picture } : images.dummyUser}
        style={styles.picture}
      />
      <View style={styles.names}>
        <ThemedText fontFamily={fonts.ltHeavy} numberOfLines={1}>
          {user.full_name}
        </ThemedText>
        <ThemedText fontSize={12} color={colors.textGrey} numberOfLines={1}>
          {user.email}
        </ThemedText>
      </View>
      {onSwitch && <RatioImage source={images.replace} w={6} h={6} resizeMode="contain" />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing(3), paddingVertical: spacing(2) },
  dimmed: { opacity: 0.7 },
  picture: { width: widthRatio(12), height: widthRatio(12), borderRadius: widthRatio(6) },
  names: { flex: 1 },
});
