import { ActivityIndicator } from 'react-native';

import type { OptionsState } from '@/components/inputs/select/NoOptions';
import { LoadFailure } from '@/components/lists/LoadFailure';
import { ThemedText } from '@/components/text/ThemedText';
import { colors } from '@/theme';

/** Stands where the wheels would be: the wheel plan is being loaded, that has failed, or there is none. */
export function NoWheelPlan({ isLoading, hasFailed, retry }: OptionsState) {
  if (isLoading)
    return <ActivityIndicator accessibilityLabel="Loading" size="large" color={colors.primary} />;
  if (hasFailed && retry) return <LoadFailure isLine onRefresh={retry} />;
  return <ThemedText color={colors.textGrey}>No wheel plan available</ThemedText>;
}
