import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';

import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { LoadFailure } from '@/components/lists/LoadFailure';
import { PagedList } from '@/components/lists/PagedList';
import { ThemedText } from '@/components/text/ThemedText';
import { PressCover } from '@/platform/PressCover';
import { useAppSelector } from '@/store/hooks';
import type { CheckForm } from '@/records/checks';
import {
  setReportFormCompletedStatus,
  setVehicleDefectInitialDataOnFormsScreen,
} from '@/store/slices/vehicleCheckSlice';
import { resetTimer } from '@/store/slices/vehicleChecksTimerSlice';
import { store } from '@/store/store';
import { colors, heightRatio, widthRatio } from '@/theme';

import { ChosenVehicle } from '../ChosenVehicle';
import { SelectShiftCard } from './SelectShiftCard';
import { useCheckForms } from './useCheckForms';

/** No check is open on this screen, so whatever an earlier one has left in the draft is removed. */
function beginAfresh() {
  store.dispatch(resetTimer());
  store.dispatch(setReportFormCompletedStatus(true));
  store.dispatch(setVehicleDefectInitialDataOnFormsScreen());
}

/** The check forms of the chosen vehicle. */
export function SelectVehicleFormScreen() {
  const vehicleId = useAppSelector(state => state.vehicleChecks.vehicleDefectReportFormData.vehicle_id);
  const { forms, lender, gone } = useCheckForms(vehicleId);
  useFocusEffect(beginAfresh);

  const renderForm = useCallback(
    (form: CheckForm) => <SelectShiftCard item={form} vehicleId={vehicleId} />,
    [vehicleId],
  );
  const hasForms = forms.rows.length > 0;
  return (
    <HeaderWithTitleLayout title="Select Type Of Check">
      <View style={styles.top}>
        <ChosenVehicle />
        {lender && (
          <ThemedText color={colors.textGrey} textAlign="center">
            {`This vehicle’s own forms have not come yet. Until then you can use those of ${lender}.`}
          </ThemedText>
        )}
      </View>
      <View style={styles.page}>
        <PagedList list={{ ...forms, failed: hasForms ? undefined : forms.failed }} renderRow={renderForm} />
        {/* When a form goes, or the vehicle's own replace the borrowed ones, another may move under the thumb. */}
        <PressCover key={`${lender} ${gone}`} />
      </View>
      {hasForms && forms.failed && <LoadFailure isLine onRefresh={forms.retry} />}
    </HeaderWithTitleLayout>
  );
}

const styles = StyleSheet.create({
  top: {
    gap: heightRatio(1),
    paddingHorizontal: widthRatio(5),
    paddingTop: heightRatio(2),
    backgroundColor: colors.gray,
  },
  page: { flex: 1, backgroundColor: colors.gray },
});
