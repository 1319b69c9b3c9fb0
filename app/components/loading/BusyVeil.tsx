import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { colors } from '@/theme';

/**
 * Lies over its parent and takes all presses while an answer is awaited. It is no modal, so a dialog can follow at once.
 */
export const BusyVeil = ({ isVisible }: { isVisible: boolean }) =>
  isVisible && (
    <View style={styles.veil}>
      <ActivityIndicator accessibilityLabel="Loading" size="large" color={colors.primary} />
    </View>
  );

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    zIndex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.3)',
  },
});
