import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import type { VehicleEnquiryRecord } from '@/records/government';
import { colors, fonts, gap, radius, spacing, widthRatio } from '@/theme';
import { readDate, writeDate } from '@/utils/dates';

/** The texts of a new look-up and of a saved one. `none` stands for what isn't known. */
const looks = {
  found: { tax: 'Tax due: ', mot: 'MOT due: ', none: '-' },
  saved: { tax: 'Tax Due: ', mot: 'Mot Due: ', none: '' },
};

type Props = { vehicle: VehicleEnquiryRecord; look: keyof typeof looks };

/** "31-May-2026". Empty if the text isn't a date in this pattern. */
export const shownDay = (text: string | undefined, pattern: string) =>
  writeDate(readDate(text, pattern), 'dd-MMM-yyyy');

/** Until when tax and MOT are valid. */
export function DueBoxes({ vehicle, look, motDue }: Props & { motDue: string }) {
  const { tax, mot } = looks[look];
  const taxDue = shownDay(vehicle.taxDueDate, 'yyyy-MM-dd') || '-';
  return (
    <View style={styles.boxes}>
      <DueBox title={vehicle.taxStatus || 'Taxed'} line={tax + taxDue} />
      <DueBox title="MOT" line={mot + motDue} />
    </View>
  );
}

const DueBox = ({ title, line }: { title: string; line: string }) => (
  <View style={styles.box}>
    <ThemedText color={colors.white} fontFamily={fonts.ltHeavy} fontSize="title" textAlign="center">
      {title}
    </ThemedText>
    <ThemedText color={colors.white} fontSize="small" textAlign="center">
      {line}
    </ThemedText>
  </View>
);

function rowsOf({ vehicle, look }: Props): [label: string, value: string | number][] {
  const { none } = looks[look];
  const firstMonth = writeDate(readDate(vehicle.monthOfFirstRegistration, 'yyyy-MM'), 'MMMM yyyy');
  return [
    ['Vehicle make', vehicle.make ?? none],
    ['Date of first registration', firstMonth || none],
    ['Year of manufacture', vehicle.yearOfManufacture ?? none],
    ['Cylinder capacity', `${vehicle.engineCapacity ?? none} CC`],
    ['CO₂ emissions', vehicle.co2Emissions ?? none],
    ['Fuel type', vehicle.fuelType ?? none],
    ['Euro Status', '-'],
    ['Real Driving Emission (RDE)', '-'],
    ['Export marker', vehicle.markedForExport === true ? 'Yes' : 'No'],
    ['Status', vehicle.taxStatus ?? none],
    ['Colour', vehicle.colour ?? none],
    ['Type approval', vehicle.typeApproval ?? none],
    ['Wheel plan', vehicle.wheelplan ?? ''],
    ['Revenue weight', `${vehicle.revenueWeight ?? none} kg`],
    ['Date of Last V5C (logbook) issued', shownDay(vehicle.dateOfLastV5CIssued, 'yyyy-MM-dd') || none],
  ];
}

/** The licensing agency's record of a vehicle. */
export const VehicleTable = (props: Props) => (
  <View style={styles.table}>
    {rowsOf(props).map(([label, value], index) => (
      <View key={label} style={[styles.row, index % 2 === 0 && styles.tinted]}>
        <ThemedText color={colors.textGrey} style={styles.label}>
          {label}
        </ThemedText>
        <ThemedText testID="value" fontFamily={fonts.ltHeavy} style={styles.value}>
          {value}
        </ThemedText>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  boxes: { flexDirection: 'row', gap: gap.columns, width: widthRatio(92) },
  box: {
    flex: 1,
    justifyContent: 'center',
    gap: gap.lines,
    paddingHorizontal: spacing(1),
    paddingVertical: spacing(4),
    borderRadius: radius.card,
    backgroundColor: colors.primary,
  },
  table: {
    width: widthRatio(92),
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: colors.borderGrey,
    borderRadius: radius.card,
  },
  row: { flexDirection: 'row', gap: gap.parts, padding: spacing(3), backgroundColor: colors.white },
  tinted: { backgroundColor: colors.gray },
  label: { flex: 1 },
  value: { flex: 1 },
});
