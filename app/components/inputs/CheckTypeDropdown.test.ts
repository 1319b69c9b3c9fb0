import { checksIcons } from '@/assets/checksIcons';

import { getCheckIcon } from './CheckTypeDropdown';

test.each<[string | undefined, keyof typeof checksIcons]>([
  ['VEHICLE END CHECKS', 'vehicleEndChecks'],
  ['Vehicle Start Checks', 'vehicleStartChecks'],
  ['TM Checks, trailer drop-off', 'tmChecksTrailer'],
  ['Transport manager, vehicle end', 'transportManagerCheck'],
  ['Driver tyre management', 'tyreManagement'],
  ['Driver checks', 'driverChecks'],
  ['Trailer pick up', 'tyreManagement'],
  [undefined, 'tyreManagement'],
])('%s has the picture %s', (name, icon) => {
  expect(getCheckIcon(name)).toBe(checksIcons[icon]);
});
