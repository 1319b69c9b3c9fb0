import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { colors, fonts, spacing, widthRatio } from '@/theme';
import type { DashboardAlertRecord } from '@/records/dashboardAlert';

const labels: [field: keyof DashboardAlertRecord, label: string][] = [
  ['vehicle', 'Vehicle: '],
  ['time', 'Time: '],
  ['mot', 'Mot: '],
  ['tax', 'Tax: '],
  ['last_fuel_level', 'Last Fuel Level: '],
  ['current_fuel_level', 'Current Fuel Level: '],
  ['difference', 'Difference: '],
];

/** One alert, without the fields that the back end leaves out. */
export function DashboardAlertSingleItem({ data }: { data: DashboardAlertRecord }) {
  return (
    <View style={styles.box}>
      {labels
        .filter(([field]) => data[field])
        .map(([field, label]) => (
          <View key={field} style={[styles.field, field === 'vehicle' && styles.vehicle]}>
            <ThemedText fontSize="small" style={styles.line}>
              {label}
            </ThemedText>
            <ThemedText
              fontSize="small"
              fontFamily={field === 'vehicle' ? fonts.ltbold : fonts.ltlight}
              textAlign="right"
              style={[styles.line, styles.value]}
            >
              {data[field]}
            </ThemedText>
          </View>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    overflow: 'hidden',
    paddingVertical: spacing(1),
    borderWidth: 0.5,
    borderColor: colors.borderGrey2,
    borderRadius: widthRatio(2),
  },
  field: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: spacing(2),
    paddingHorizontal: spacing(2),
  },
  // The head of the box, from edge to edge.
  vehicle: {
    marginTop: -spacing(1),
    marginBottom: spacing(1),
    paddingVertical: spacing(1),
    backgroundColor: colors.gray,
  },
  line: { lineHeight: 18 },
  value: { flexShrink: 1 },
});
