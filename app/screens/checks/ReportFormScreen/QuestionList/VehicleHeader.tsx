import { StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';

import { IconWidget } from '@/components/icons/IconWidget';
import { ThemedText } from '@/components/text/ThemedText';
import { FactsGrid, type Fact } from '@/components/lists/FactsGrid';
import { useAppSelector } from '@/store/hooks';
import { activeUser } from '@/store/selectors';
import { colors, fonts, gap, radius, spacing } from '@/theme';
import { formatDateInFull } from '@/utils/dates';
import { fullName } from '@/utils/texts';

import { openForm } from '../../openForm';

/** Shows vehicle, driver, odometer and levels of the check. */
export function VehicleHeader() {
  const registration = useAppSelector(state => state.vehicleChecks.selectedVehicleNumber);
  const stage = useAppSelector(state => openForm(state).name);
  const user = useAppSelector(activeUser);
  // Only these fields, since the draft changes with every keystroke.
  const steps = useAppSelector(
    ({ vehicleChecks: { vehicleDefectReportFormData: draft } }) => ({
      Trailer: draft.trailer_no,
      Mileage: String(draft.odometer_reading),
      'Fuel Level': `~${draft.fuel_level || 0}%`,
      'AdBlue Level': `~${draft.adblue_level || 0}%`,
    }),
    shallowEqual,
  );

  const facts = Object.entries({
    'Vehicle No': registration,
    Date: formatDateInFull(new Date()),
    Name: fullName(user),
    Stage: stage,
    ...steps,
  }).map(([label, value]): Fact => ({ label, value: value || '—' }));

  return (
    <View style={styles.card}>
      <View style={styles.heading}>
        <IconWidget name="car" size={5} />
        <ThemedText
          accessibilityRole="header"
          color={colors.primary}
          fontFamily={fonts.ltHeavy}
          fontSize="name"
        >
          Vehicle Details
        </ThemedText>
      </View>
      <FactsGrid facts={facts} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: gap.parts,
    padding: spacing(4),
    borderRadius: radius.card,
    backgroundColor: colors.white,
  },
  heading: { flexDirection: 'row', alignItems: 'center', gap: gap.words },
});
