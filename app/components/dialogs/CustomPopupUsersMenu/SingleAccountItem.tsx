import { StyleSheet, View } from 'react-native';

import { images } from '@/assets/images';
import { RemoteImage } from '@/components/media/RemoteImage';
import { RatioImage } from '@/components/media/RatioImage';
import { ThemedText } from '@/components/text/ThemedText';
import { Touchable } from '@/components/buttons/Touchable';
import type { AccountUser } from '@/records/account';
import { colors, fonts, gap, spacing, widthRatio } from '@/theme';

type Props = {
  user: AccountUser;
  /** Switches to this account; `label` says so. */
  onPress?: () => void;
  label?: string;
  isDimmed?: boolean;
  /** For a dark background. */
  isLight?: boolean;
};

/** An account of this device. */
export function SingleAccountItem({ user, onPress, label, isDimmed, isLight }: Props) {
  return (
    <Touchable
      accessibilityLabel={label}
      isDisabled={!onPress}
      onPress={onPress}
      style={[styles.row, isDimmed && styles.dimmed]}
    >
      <RemoteImage
        source={user.profile_picture ? { uri: user.profile_picture } : images.dummyUser}
        style={isLight ? styles.square : styles.disc}
      />
      <View style={styles.names}>
        <ThemedText
          fontFamily={fonts.ltHeavy}
          fontSize={isLight ? 13 : undefined}
          color={isLight ? colors.white : undefined}
          numberOfLines={1}
        >
          {user.full_name}
        </ThemedText>
        <ThemedText
          fontSize={isLight ? 10 : 12}
          color={isLight ? colors.lightGrey : colors.textGrey}
          numberOfLines={1}
        >
          {user.email}
        </ThemedText>
      </View>
      {onPress && (
        <RatioImage
          source={images.replace}
          w={6}
          h={6}
          resizeMode="contain"
          tintColor={isLight ? colors.white : undefined}
        />
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: gap.parts,
    paddingVertical: spacing(2),
  },
  dimmed: { opacity: 0.7 },
  disc: { width: widthRatio(12), height: widthRatio(12), borderRadius: widthRatio(6) },
  square: { width: widthRatio(10), height: widthRatio(10), borderRadius: widthRatio(1) },
  names: { flex: 1 },
});
