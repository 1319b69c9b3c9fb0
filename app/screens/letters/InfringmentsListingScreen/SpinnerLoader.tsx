import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';

import { ModalFrame } from '@/components/dialogs/ModalFrame';
import { colors, globalStyles, spacing } from '@/theme';

/** Covers the whole screen with a spinner. */
export const SpinnerLoader = ({ isLoader = false }: { isLoader?: boolean }) => (
  <ModalFrame isVisible={isLoader} veil={colors.blackOpacity} label="Please wait...">
    <View style={styles.card}>
      <ActivityIndicator size="large" color={colors.white} />
      <Text style={globalStyles.spinnerTextStyle}>Please wait...</Text>
    </View>
  </ModalFrame>
);

export const SimpleSpinner = SpinnerLoader;

const styles = StyleSheet.create({
  // The dark card makes the white text readable, whatever lies behind.
  card: {
    gap: spacing(3),
    padding: spacing(6),
    borderRadius: spacing(4),
    backgroundColor: colors.darkCharcol,
  },
});
