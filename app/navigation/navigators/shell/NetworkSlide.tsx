import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/atoms/ThemedText';
import { useAppSelector } from '@/store/hooks';
import { isConnected } from '@/store/selectors';
import { colors, spacing } from '@/theme';

/** Tells at the foot of every screen that the internet can't be reached. */
export function NetworkSlide() {
  if (useAppSelector(isConnected)) return null;
  return (
    <View style={styles.strip} accessibilityRole="alert">
      <ThemedText fontSize={13} color={colors.white} textAlign="center">
        Network Error
      </ThemedText>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingVertical: spacing(1),
    backgroundColor: colors.darkCharcol,
    pointerEvents: 'none',
  },
});
