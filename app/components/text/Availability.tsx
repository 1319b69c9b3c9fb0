import { ActivityIndicator } from 'react-native';

import { colors } from '@/theme';

import { ThemedText } from './ThemedText';

type Props = {
  isChecking: boolean;
  /** Absent where nothing is known: a check that failed says nothing of the name. */
  isAvailable?: boolean;
};

/** Beside a name that must be free: whether it is. */
export function Availability({ isChecking, isAvailable }: Props) {
  if (isChecking) return <ActivityIndicator color={colors.primary} />;
  if (isAvailable === undefined) return null;
  return (
    <ThemedText fontSize={12} color={isAvailable ? colors.primaryGreen : colors.red3}>
      {isAvailable ? 'Available' : 'Not Available'}
    </ThemedText>
  );
}
