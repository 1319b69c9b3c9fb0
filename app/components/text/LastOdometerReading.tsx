import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { useAnswer } from '@/hooks/useAnswer';
import type { Id } from '@/records/common';
import { vehiclesManagementService } from '@/services/vehiclesManagementService';
import { colors, gap } from '@/theme';

import { ThemedText } from './ThemedText';

/** A vehicle's last reading at the back end; nothing if there is none. */
export function LastOdometerReading({ vehicleId }: { vehicleId?: Id }) {
  const { answer, isLoading } = useAnswer(vehicleId, () =>
    vehiclesManagementService.getLastOdometerReading(vehicleId!),
  );
  if (!isLoading && !answer) return null;
  return (
    <View style={styles.row}>
      <ThemedText color={colors.textGrey}>{`Last odometer reading: ${isLoading ? '-' : answer}`}</ThemedText>
      {isLoading && <ActivityIndicator size="small" color={colors.primary} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: gap.parts },
});
