import type { screens, ScreenProps } from '@/navigation';
import { orDash, RecordDetail } from '@/components/layout/RecordDetail';

import { companyFacts } from '../companyFacts';

export function TrailerDetailNew({ route }: ScreenProps<typeof screens.trailerDetailNew>) {
  const { item } = route.params;
  return (
    <RecordDetail
      title="Trailer Detail"
      sections={[
        {
          title: 'Basic Detail',
          facts: [
            { label: 'Reg No', value: item.registration_number },
            { label: 'Make', value: orDash(item.make) },
            { label: 'Model', value: orDash(item.model) },
            { label: 'Color', value: orDash(item.color) },
            { label: 'Years of Reg', value: orDash(item.year_of_registration) },
            // Trailers' records don't have this.
            { label: 'Country of Reg', value: '-' },
            { label: 'Chassis No', value: orDash(item.chassis_number) },
            { label: 'Owner Type', value: orDash(item.ownership_type) },
          ],
        },
        { title: 'Company Details', facts: companyFacts(item.client) },
      ]}
    />
  );
}
