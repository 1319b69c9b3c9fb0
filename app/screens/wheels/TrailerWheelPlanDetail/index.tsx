import { useState } from 'react';

import { navigate, screens, type ScreenProps } from '@/navigation';
import { reportServices } from '@/services/reportServices';
import type { WheelReading } from '@/records/wheels';

import { acceptFirstAxle } from '../acceptFirstAxle';
import { TyrePlanComponent } from '../TyrePlanComponent';
import { WheelReadingScreen } from '../WheelReadingScreen';
import { buildPositions } from '../wheelReadings';

/** One tyre check of a trailer, on the wheel plan that was settled for it. */
export function TrailerWheelPlanDetail({ route }: ScreenProps<typeof screens.tyre.trailerwheelplanDetaiil>) {
  const { wheel_plan, registration_number, wheel_plan_id } = route.params;
  const [entered, setEntered] = useState<WheelReading[]>();
  const readings = entered ?? buildPositions(wheel_plan, () => ({ is_tyre_visible: true }));

  async function send(takeBack: () => boolean) {
    if (!acceptFirstAxle(readings)) return;
    const report = {
      wheel_plan_id: Number(wheel_plan_id),
      registration_number,
      odometer_reading: 0,
      wheel_readings: readings,
    };
    await reportServices.saveTrailerTyreWheelReadings(report, { vehicle: registration_number, takeBack });
    return () => navigate(screens.mainStack);
  }

  return (
    <WheelReadingScreen
      title={registration_number ? `Tyre Reading (${registration_number})` : 'Tyre Reading '}
      hasPlan={readings.length > 0}
      isBegun={entered !== undefined}
      send={send}
    >
      <TyrePlanComponent
        tyreReadings={readings}
        setReadings={setEntered}
        vehicleNumber={registration_number}
      />
    </WheelReadingScreen>
  );
}
