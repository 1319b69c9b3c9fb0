import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { useAppSelector } from '@/store/hooks';
import { isConnected } from '@/store/selectors';
import { colors, spacing } from '@/theme';

/** Tells below every screen that the internet can't be reached. It covers nothing: reports are submitted there. */
export function NetworkSlide() {
  if (useAppSelector(isConnected)) return null;
  return (
    <View style={styles.strip} accessibilityRole="alert">
      <ThemedText fontSize="small" color={colors.white} textAlign="center">
        Network Error
      </ThemedText>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { paddingVertical: spacing(1), backgroundColor: colors.darkCharcol },
});
