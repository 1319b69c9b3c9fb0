import { goBack, screens, target, type ScreenProps } from '@/navigation';
import type { WheelReading } from '@/records/wheels';
import { reportServices } from '@/services/reportServices';
import { useAppSelector } from '@/store/hooks';
import { activeUserId } from '@/store/selectors';

import { acceptFirstAxle } from '../acceptFirstAxle';
import { acceptOdometer } from '../acceptOdometer';
import { TyrePlanComponent } from '../TyrePlanComponent';
import { useLastOdometer } from '../useLastOdometer';
import { useReading } from '../useReading';
import { buildPositions, isTwin } from '../wheelReadings';
import { WheelReadingScreen } from '../WheelReadingScreen';

/** Whether anything was read: a single tyre or, if the vehicle has none, a twin. */
function hasReading(readings: WheelReading[]) {
  const singles = readings.filter(position => !isTwin(position));
  return singles.length
    ? singles.some(({ status }) => status)
    : readings.some(({ innerWheel, outerWheel }) => innerWheel.thread_depth || outerWheel.thread_depth);
}

/** The tyre check of a vehicle. */
export function TyreReadingScreen({ route: { params } }: ScreenProps<typeof screens.tyre.tyreReadingScreen>) {
  const { item, begun } = params;
  const { id, vehicle_number, wheel_plan } = item;
  const reading = useReading(target(screens.tyre.tyreReadingScreen, params), {
    vehicle: vehicle_number,
    blank: buildPositions(wheel_plan?.wheel_plan_setup),
    begun,
  });
  const { wheels, odometer } = reading;
  const lastOdometer = useLastOdometer(item);
  const userId = useAppSelector(activeUserId);

  return (
    <WheelReadingScreen
      title={vehicle_number ? `Tyre Readings (${vehicle_number})` : 'Tyre Readings '}
      reading={reading}
      lastOdometer={lastOdometer}
      isDisabled={!hasReading(wheels)}
      send={async about => {
        if (!acceptOdometer(odometer, lastOdometer, { unexpected: 'Unexpected odometer Reading' }))
          return undefined;
        if (!acceptFirstAxle(wheels)) return undefined;
        const report = {
          user_id: userId,
          vehicle_id: String(id),
          odometer_reading: odometer,
          wheel_readings: wheels,
        };
        await reportServices.saveVehicleTyreWheelReadings(report, about);
        return goBack;
      }}
    >
      <TyrePlanComponent
        tyreReadings={wheels}
        setReadings={reading.setWheels}
        vehicleId={id}
        vehicleNumber={vehicle_number}
      />
    </WheelReadingScreen>
  );
}
