import type { screens, ScreenProps } from '@/navigation';
import { dashIfAbsent, orDash, RecordDetail } from '@/components/layout/RecordDetail';
import { useWheelPlans } from '@/hooks/useWheelPlans';
import { sameId } from '@/records/common';

import { companyFacts } from '../companyFacts';

export function VehicleDetailNew({ route }: ScreenProps<typeof screens.vehicleDetailNew>) {
  const { item } = route.params;
  const plans = useWheelPlans('vehicle').options;
  const plan = plans.find(({ id }) => sameId(id, item.wheel_plan_id));
  return (
    <RecordDetail
      title="Vehicle Detail"
      sections={[
        {
          title: 'Basic Detail',
          facts: [
            { label: 'Reg No', value: item.vehicle_number?.toUpperCase() },
            { label: 'Make', value: dashIfAbsent(item.manufacturer) },
            { label: 'Model', value: dashIfAbsent(item.model) },
            { label: 'Colour', value: dashIfAbsent(item.color) },
            { label: 'Year of Reg', value: dashIfAbsent(item.year_of_registration) },
            { label: 'Country of Reg', value: orDash(item.registration_nation) },
            { label: 'Wheel Plan', value: plan?.name ?? '' },
          ],
        },
        { title: 'Company Details', facts: companyFacts(item.client) },
      ]}
    />
  );
}
