import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { LoadFailure } from '@/components/lists/LoadFailure';
import { ThemedText } from '@/components/text/ThemedText';
import { colors } from '@/theme';

/** How the loading of the options stands: see `useChoices`. */
export type OptionsState = { isLoading?: boolean; hasFailed?: boolean; retry?: () => void };

export const noOptionsText = 'No results found for your selection';

/** Stands in an open list without rows: they are being loaded, that has failed, or there are none. */
export function NoOptions({ isLoading, hasFailed, retry }: OptionsState) {
  if (hasFailed && retry) return <LoadFailure isLine onRefresh={retry} />;
  return (
    <View style={styles.notice}>
      {isLoading && <ActivityIndicator color={colors.primary} />}
      <ThemedText color={colors.textGrey}>{isLoading ? 'Loading...' : noOptionsText}</ThemedText>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10, padding: 15 },
});
