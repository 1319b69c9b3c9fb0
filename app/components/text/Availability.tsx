import { ActivityIndicator } from 'react-native';

import { colors } from '@/theme';

import { ThemedText } from './ThemedText';

type Props = {
  isChecking: boolean;
  /** Absent while that isn't known, even after a check that failed. */
  isAvailable?: boolean;
};

/** Says beside a name whether it is still free. */
export function Availability({ isChecking, isAvailable }: Props) {
  if (isChecking) return <ActivityIndicator color={colors.primary} />;
  if (isAvailable === undefined) return null;
  return (
    <ThemedText fontSize="label" color={isAvailable ? colors.primaryGreen : colors.red3}>
      {isAvailable ? 'Available' : 'Not Available'}
    </ThemedText>
  );
}
