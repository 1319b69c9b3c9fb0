import { navigate, screens, target, type ScreenProps } from '@/navigation';
import { reportServices } from '@/services/reportServices';

import { acceptFirstAxle } from '../acceptFirstAxle';
import { TyrePlanComponent } from '../TyrePlanComponent';
import { useReading } from '../useReading';
import { buildPositions } from '../wheelReadings';
import { WheelReadingScreen } from '../WheelReadingScreen';

/** The tyre check of a trailer, whose wheel plan was chosen before. */
export function TrailerWheelPlanDetail({
  route: { params },
}: ScreenProps<typeof screens.tyre.trailerwheelplanDetaiil>) {
  const { wheel_plan, registration_number, wheel_plan_id, begun } = params;
  const reading = useReading(target(screens.tyre.trailerwheelplanDetaiil, params), {
    vehicle: registration_number,
    blank: buildPositions(wheel_plan, () => ({ is_tyre_visible: true })),
    begun,
  });
  const { wheels } = reading;

  return (
    <WheelReadingScreen
      title={registration_number ? `Tyre Reading (${registration_number})` : 'Tyre Reading '}
      reading={reading}
      send={async about => {
        if (!acceptFirstAxle(wheels)) return undefined;
        const report = {
          wheel_plan_id: Number(wheel_plan_id),
          registration_number,
          odometer_reading: 0,
          wheel_readings: wheels,
        };
        await reportServices.saveTrailerTyreWheelReadings(report, about);
        return () => navigate(screens.mainStack);
      }}
    >
      <TyrePlanComponent
        tyreReadings={wheels}
        setReadings={reading.setWheels}
        vehicleNumber={registration_number}
      />
    </WheelReadingScreen>
  );
}
