import { useEffect } from 'react';

import { screens, target, type ScreenProps } from '@/navigation';
import { openPopup } from '@/platform/toasts';
import { reportServices } from '@/services/reportServices';
import { useAppDispatch } from '@/store/hooks';
import { setVehicleTorqueReports } from '@/store/slices/vehicleSlice';

import { acceptOdometer } from '../acceptOdometer';
import { buildTorquePositions } from '../torqueReadings';
import { TorqueReadingScreen } from '../TorqueReadingScreen';
import { useLastOdometer } from '../useLastOdometer';
import { useReading } from '../useReading';

/** The torque reading of a vehicle: the first one or, half an hour later, the second one. */
export function TorqueVehicleTyreReading({
  route: { params },
}: ScreenProps<typeof screens.torque.vehicleTyreReadingScreen>) {
  const { item, parent_id, oldValues, prevOdoReading, prevHaveTrailer, begun } = params;
  const dispatch = useAppDispatch();
  const storedOdometer = useLastOdometer(item);
  const lastOdometer = prevOdoReading ?? storedOdometer;
  const hasPlan = Boolean(item.wheel_plan_info?.length);
  const blank = buildTorquePositions(item.wheel_plan?.wheel_plan_setup, {
    savedAs: item.wheel_plan_info,
    first: oldValues,
  });
  const reading = useReading(target(screens.torque.vehicleTyreReadingScreen, params), {
    vehicle: item.vehicle_number,
    blank,
    begun,
  });

  useEffect(() => {
    if (!hasPlan) openPopup({ description: 'No wheel plan available' });
  }, [hasPlan]);

  return (
    <TorqueReadingScreen
      title="Vehicle Wheel Plan (Torque)"
      number={item.vehicle_number}
      reading={reading}
      first={parent_id === undefined ? undefined : blank}
      lastOdometer={lastOdometer}
      save={async (vehicle_torque_data, about) => {
        const { odometer } = reading;
        const isAccepted = acceptOdometer(odometer, lastOdometer, {
          unexpected: 'Unexpected Odometer Reading',
          limitTitle: prevOdoReading === undefined ? 'Values Required' : undefined,
        });
        if (!isAccepted) return false;
        const report = {
          have_trailer: prevHaveTrailer || false,
          odometer_reading: odometer,
          parent_id: parent_id ?? null,
          trailer_no: null,
          trailer_torque_data: [],
          vehicle_id: String(item.id),
          wheel_plan_id: item.wheel_plan_id,
          vehicle_torque_data,
        };
        await reportServices.saveTorqueWheelReport(report, about);
        // The half hour until the second reading begins when the first one is saved.
        dispatch(
          setVehicleTorqueReports({
            vehicle_number: item.vehicle_number,
            created_at: new Date().toISOString(),
          }),
        );
        return true;
      }}
    />
  );
}
