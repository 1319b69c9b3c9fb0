import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { sameId } from '@/records/common';
import type { SavedTorqueReadings } from '@/records/reports';
import type { WheelPlanSetup } from '@/records/wheels';
import { colors, fonts, gap, spacing, widthRatio } from '@/theme';

type Props = { positions?: WheelPlanSetup[] | null; details?: SavedTorqueReadings };

function getPreviousReading({ id }: WheelPlanSetup, details: Props['details']) {
  const reading = details?.find(({ wheel_plan_setup_id }) => sameId(wheel_plan_setup_id, id));
  if (!reading) return '--';
  return reading.torque_reading == null ? '' : `${reading.torque_reading} NM`;
}

/** One reading of all wheels, with a row for each axle. "--" stands for a wheel that was left out. */
export const ListForTorqueReading = ({ positions, details }: Props) => (
  <View style={styles.list}>
    <View style={[styles.columns, styles.sides]}>
      {['Nearside', 'Offside'].map(side => (
        <ThemedText key={side} fontFamily={fonts.ltHeavy} color={colors.primary} style={styles.column}>
          {side}
        </ThemedText>
      ))}
    </View>
    <View style={styles.columns}>
      {positions?.map((position, index) => (
        <View key={position.id} style={[styles.column, styles.wheel]}>
          <ThemedText fontSize="small" color={colors.textGrey}>
            Axle: {Math.floor(index / 2) + 1}
          </ThemedText>
          <ThemedText fontFamily={fonts.ltHeavy} fontSize={22}>
            {getPreviousReading(position, details)}
          </ThemedText>
        </View>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  list: { paddingBottom: spacing(4) },
  columns: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: widthRatio(2) },
  column: { width: '50%', paddingHorizontal: widthRatio(2) },
  sides: { paddingVertical: spacing(3), backgroundColor: colors.lightGrey },
  wheel: { gap: gap.lines, paddingTop: spacing(3) },
});
