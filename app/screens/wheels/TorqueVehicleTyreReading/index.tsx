import { useEffect, useState } from 'react';

import { usePopupShow } from '@/components/dialogs/usePopupShow';
import type { ScreenProps, screens } from '@/navigation';
import { reportServices } from '@/services/reportServices';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setVehicleTorqueReports } from '@/store/slices/vehicleSlice';

import { acceptOdometer } from '../acceptOdometer';
import { buildTorquePositions } from '../torqueReadings';
import { TorqueReadingScreen } from '../TorqueReadingScreen';

/** The wheel nuts of a vehicle, read for the first time or, half an hour later, for the second. */
export function TorqueVehicleTyreReading({
  route,
}: ScreenProps<typeof screens.torque.vehicleTyreReadingScreen>) {
  const { item, parent_id, oldValues, prevOdoReading, prevHaveTrailer } = route.params;
  const [odometer, setOdometer] = useState('');
  const { openPopup } = usePopupShow();
  const dispatch = useAppDispatch();
  const storedOdometer = useAppSelector(state => state.vehicleChecks.lastOdoMeterReading);
  const lastOdometer = prevOdoReading ?? storedOdometer;
  const hasPlan = Boolean(item.wheel_plan_info?.length);

  useEffect(() => {
    if (!hasPlan) openPopup({ description: 'No wheel plan available' });
  }, [hasPlan, openPopup]);

  return (
    <TorqueReadingScreen
      title="Vehicle Wheel Plan (Torque)"
      number={item.vehicle_number}
      positions={buildTorquePositions(item.wheel_plan?.wheel_plan_setup, {
        savedAs: item.wheel_plan_info,
        first: oldValues,
      })}
      isSecond={parent_id !== undefined}
      odometer={{
        value: odometer,
        onChangeValue: setOdometer,
        lastReading: `Last Odometer reading : ${lastOdometer ?? ''}`,
      }}
      save={async (vehicle_torque_data, takeBack) => {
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
        await reportServices.saveTorqueWheelReport(report, { vehicle: item.vehicle_number, takeBack });
        // Only what is safe starts the half hour in which the nuts settle.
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
