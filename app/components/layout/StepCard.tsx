import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors, radius, shadows, spacing, widthRatio } from '@/theme';

/** The white card of a check's steps. */
export const StepCard = ({ children }: PropsWithChildren) => <View style={styles.card}>{children}</View>;

const styles = StyleSheet.create({
  card: {
    ...shadows[3],
    gap: spacing(6),
    width: widthRatio(90),
    padding: widthRatio(5),
    borderRadius: radius.panel,
    backgroundColor: colors.white,
  },
});
