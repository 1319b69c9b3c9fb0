import { isToday } from 'date-fns';
import { StyleSheet } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

import { LoadFailure } from '@/components/lists/LoadFailure';
import { useAnswer } from '@/hooks/useAnswer';
import { driverChecksService } from '@/services/driverChecksService';
import { useAppSelector } from '@/store/hooks';
import type { VehicleWithMapData } from '@/records/vehicle';
import { activeCompany } from '@/store/selectors';
import { gap, heightRatio, widthRatio } from '@/theme';

import { SnapSheet, SnapSheetScroll } from '../SnapSheet';
import { DriverStats } from './DriverStats';
import { TrailerSpeed } from './TrailerSpeed';
import { TripAssestHistory } from './TripAssestHistory';
import { TripHistoryTable } from './TripHistoryTable';
import type { TachoRecord } from './useTachoRecord';
import { useTripHistory } from './useTripHistory';
import { VehicleLastLocationDetails } from './VehicleLastLocationDetails';

/** In percent of the screen's height. */
export const lowestSnapPoint = 14;
const snapPoints = [`${lowestSnapPoint}%`, '30%', '60%'];

type Props = {
  vehicle: VehicleWithMapData;
  selectedDate: Date;
  tacho: TachoRecord;
  edge: SharedValue<number>;
};

/** For today, it shows how vehicle and driver are doing; for any other day, the vehicle's trips. */
export function AssetSheet({ vehicle, selectedDate, tacho, edge }: Props) {
  const { id, vehicle_number, last_location } = vehicle;
  const hasGps = useAppSelector(state => Boolean(activeCompany(state)?.gps_data));
  const details = useAnswer(id, () => driverChecksService.getSingleVehicleDetailsV2(id));
  const trips = useTripHistory(vehicle_number, selectedDate);

  if (!isToday(selectedDate))
    return (
      <SnapSheet snapPoints={snapPoints} edge={edge}>
        <TripHistoryTable vehicleNumber={vehicle_number} selectedDate={selectedDate} trips={trips} />
      </SnapSheet>
    );

  const odometer = hasGps && last_location?.tacho_odometer_value;
  const { type, vin } = (hasGps && details.answer?.data?.vehicle) || {};
  const { record } = tacho;
  const hasDriver = record?.tacho_driver1_card_presence === 'Inserted' || record?.tacho_driver_1_name;
  return (
    <SnapSheet
      snapPoints={snapPoints}
      edge={edge}
      head={
        <TrailerSpeed
          vehicleNumber={vehicle_number}
          vehicleSpeed={(hasGps && Number(last_location?.speed)) || 0}
          odometer_reading={odometer ? `${odometer}km` : 'Not Found'}
        />
      }
    >
      <SnapSheetScroll contentContainerStyle={styles.cards}>
        <VehicleLastLocationDetails place={last_location ?? {}} />
        <TripAssestHistory vehicleNumber={vehicle_number} vehicleType={type || '--'} vin={vin || '--'} />
        {hasGps && details.hasFailed && <LoadFailure isLine onRefresh={details.retry} />}
        {hasGps && record && hasDriver && <DriverStats data={record} getData={tacho.refresh} />}
        {hasGps && !record && tacho.hasFailed && (
          <LoadFailure isLine title="The driver stats could not be loaded" onRefresh={tacho.refresh} />
        )}
      </SnapSheetScroll>
    </SnapSheet>
  );
}

const styles = StyleSheet.create({
  cards: { gap: gap.parts, paddingHorizontal: widthRatio(5), paddingBottom: heightRatio(5) },
});
