import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet } from 'react-native';

import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { PagedList } from '@/components/lists/PagedList';
import { usePagedList } from '@/hooks/usePagedList';
import { driverChecksService } from '@/services/driverChecksService';
import { useAppSelector } from '@/store/hooks';
import type { CheckForm } from '@/records/checks';
import {
  setReportFormCompletedStatus,
  setVehicleDefectInitialDataOnFormsScreen,
} from '@/store/slices/vehicleCheckSlice';
import { resetTimer } from '@/store/slices/vehicleChecksTimerSlice';
import { store } from '@/store/store';
import { colors, heightRatio } from '@/theme';

import { SelectShiftCard } from './SelectShiftCard';

/** Whoever is here has no check open: what the later steps of one have left is gone. */
function beginAfresh() {
  store.dispatch(resetTimer());
  store.dispatch(setReportFormCompletedStatus(true));
  store.dispatch(setVehicleDefectInitialDataOnFormsScreen());
}

/** The check forms of the chosen vehicle. Those of the last time are offered while there is no connection. */
export function SelectVehicleFormScreen() {
  const vehicleId = useAppSelector(state => state.vehicleChecks.vehicleDefectReportFormData.vehicle_id);
  const rows = useAppSelector(state => state.vehicleChecks.reportFormsData);
  const request = usePagedList<CheckForm>({
    load: async () => ({ rows: (await driverChecksService.getVehicleCheckForms(vehicleId)).data?.forms }),
  });
  useFocusEffect(beginAfresh);

  const renderForm = useCallback(
    (form: CheckForm) => <SelectShiftCard item={form} vehicleId={vehicleId} />,
    [vehicleId],
  );
  return (
    <HeaderWithTitleLayout title="Select Type Of Check" isLoader={request.isLoading}>
      <PagedList
        list={{ ...request, rows }}
        renderRow={renderForm}
        rowGap={heightRatio(1.5)}
        contentContainerStyle={styles.list}
        style={styles.page}
      />
    </HeaderWithTitleLayout>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: colors.gray },
  list: { alignItems: 'center', paddingVertical: heightRatio(2) },
});
