import { RecordList } from '@/components/lists/RecordList';
import { VehicleRow } from '@/components/lists/VehicleRow';
import { ThemedText } from '@/components/text/ThemedText';
import { asPage, usePagedList } from '@/hooks/usePagedList';
import { navigate, screens } from '@/navigation';
import type { VehicleRecord } from '@/records/vehicle';
import { vehicleService } from '@/services/vehicleService';
import { colors } from '@/theme';
import { readDate, writeDate } from '@/utils/dates';

/** "5-Mar-2025 14:30 PM" */
const writeMoment = (date: Date) =>
  `${writeDate(date, 'd-MMM-yyyy HH:mm')} ${date.getHours() < 12 ? 'AM' : 'PM'}`;

function lastConnect(stamp: string | null | undefined) {
  const date = readDate(stamp, 'yyyy-MM-dd HH:mm:ss');
  return (
    date && (
      <ThemedText color={colors.white} bg={colors.errorRed} fontSize="tiny">
        {` Last Connect: ${writeMoment(date)} `}
      </ThemedText>
    )
  );
}

const renderVehicle = ({ id, vehicle_number, last_data }: VehicleRecord) => (
  <VehicleRow
    plate={vehicle_number}
    note={lastConnect(last_data)}
    onPress={() =>
      navigate(screens.vehicleTripHistoryDetail, { vehicleNumber: vehicle_number, vehicleId: id })
    }
  />
);

/** Chooses the vehicle whose trips are shown. */
export function TripHistoryVehicles() {
  const list = usePagedList({ load: async page => asPage(await vehicleService.getVehicles(page)) });
  return <RecordList title="Select Vehicle" records={list} renderRow={renderVehicle} />;
}
