import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';

import { ModalFrame } from '@/components/dialogs/ModalFrame';
import { colors, gap, globalStyles, radius, spacing } from '@/theme';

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
    gap: gap.parts,
    padding: spacing(6),
    borderRadius: radius.panel,
    backgroundColor: colors.darkCharcol,
  },
});
