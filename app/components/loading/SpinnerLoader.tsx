import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';

import { colors, globalStyles, spacing } from '@/theme';

import { ModalFrame } from '@/components/dialogs/ModalFrame';

/** Covers the whole screen while it works. */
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
  // White on whatever lies behind could not be read.
  card: {
    gap: spacing(3),
    padding: spacing(6),
    borderRadius: spacing(4),
    backgroundColor: colors.darkCharcol,
  },
});
