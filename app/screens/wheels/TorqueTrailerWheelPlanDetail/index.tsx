import { useWheelPlans } from '@/hooks/useWheelPlans';
import type { ScreenProps, screens } from '@/navigation';
import { reportServices } from '@/services/reportServices';
import { sameId } from '@/records/common';

import { buildTorquePositions } from '../torqueReadings';
import { TorqueReadingScreen } from '../TorqueReadingScreen';

/** The wheel nuts of a trailer, on the wheel plan that was settled for it. */
export function TorqueTrailerWheelPlanDetail({
  route,
}: ScreenProps<typeof screens.torque.trailerwheelplanDetaiil>) {
  const { wheel_plan_id, registration_number, parent_id, oldValues } = route.params;
  // Without a connection the plans of the last time have to do.
  const { options, ...plans } = useWheelPlans('trailer', true);
  const plan = options.find(({ id }) => sameId(id, wheel_plan_id));

  return (
    <TorqueReadingScreen
      title="Trailer Wheel Plan (Torque)"
      number={registration_number}
      positions={buildTorquePositions(plan?.wheel_plan_setup, { first: oldValues })}
      plans={plans}
      isSecond={parent_id !== undefined}
      save={async (trailer_torque_data, takeBack) => {
        const report = {
          have_trailer: true,
          odometer_reading: -1,
          parent_id: parent_id ?? null,
          trailer_no: registration_number,
          trailer_torque_data,
          vehicle_id: 0,
          wheel_plan_id,
          vehicle_torque_data: [],
        };
        await reportServices.saveTorqueWheelReport(report, { vehicle: registration_number, takeBack });
        return true;
      }}
    />
  );
}
