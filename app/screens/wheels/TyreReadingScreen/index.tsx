import { useState } from 'react';

import { goBack, screens, type ScreenProps } from '@/navigation';
import { reportServices } from '@/services/reportServices';
import { useAppSelector } from '@/store/hooks';
import { activeUserId } from '@/store/selectors';
import type { WheelReading } from '@/records/wheels';

import { acceptFirstAxle } from '../acceptFirstAxle';
import { acceptOdometer } from '../acceptOdometer';
import { TyrePlanComponent } from '../TyrePlanComponent';
import { WheelReadingScreen } from '../WheelReadingScreen';
import { buildPositions, isTwin } from '../wheelReadings';

/** Where a vehicle has single tyres, one of them has to be read; else one of its twins. */
function hasReading(readings: WheelReading[]) {
  const singles = readings.filter(position => !isTwin(position));
  return singles.length
    ? singles.some(({ status }) => status)
    : readings.some(({ innerWheel, outerWheel }) => innerWheel.thread_depth || outerWheel.thread_depth);
}

/** One tyre check of a vehicle. */
export function TyreReadingScreen({ route }: ScreenProps<typeof screens.tyre.tyreReadingScreen>) {
  const { id, vehicle_number, wheel_plan } = route.params.item;
  const [entered, setEntered] = useState<WheelReading[]>();
  const readings = entered ?? buildPositions(wheel_plan?.wheel_plan_setup);
  const [odometer, setOdometer] = useState('');
  const lastOdometer = useAppSelector(state => state.vehicleChecks.lastOdoMeterReading);
  const userId = useAppSelector(activeUserId);

  async function send(takeBack: () => boolean) {
    if (!acceptOdometer(odometer, lastOdometer, { unexpected: 'Unexpected odometer Reading' })) return;
    if (!acceptFirstAxle(readings)) return;
    const report = {
      user_id: userId,
      vehicle_id: String(id),
      odometer_reading: odometer,
      wheel_readings: readings,
    };
    await reportServices.saveVehicleTyreWheelReadings(report, { vehicle: vehicle_number, takeBack });
    return goBack;
  }

  return (
    <WheelReadingScreen
      title={vehicle_number ? `Tyre Readings (${vehicle_number})` : 'Tyre Readings '}
      odometer={{
        value: odometer,
        onChangeValue: setOdometer,
        lastReading: `Last Odometer reading : ${lastOdometer ?? ''}`,
      }}
      hasPlan={readings.length > 0}
      isBegun={entered !== undefined}
      isDisabled={!odometer || !hasReading(readings)}
      send={send}
    >
      <TyrePlanComponent
        tyreReadings={readings}
        setReadings={setEntered}
        vehicleId={id}
        vehicleNumber={vehicle_number}
      />
    </WheelReadingScreen>
  );
}
