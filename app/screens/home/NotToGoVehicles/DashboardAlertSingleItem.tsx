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
          <ThemedText key={field} fontSize={13} style={styles.field}>
            {label}
            <ThemedText fontSize={13} fontFamily={fonts.ltlight}>
              {data[field]}
            </ThemedText>
          </ThemedText>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    padding: spacing(2),
    borderWidth: 0.5,
    borderColor: colors.borderGrey2,
    borderRadius: widthRatio(2),
  },
  field: { minWidth: widthRatio(30), lineHeight: 18 },
});
