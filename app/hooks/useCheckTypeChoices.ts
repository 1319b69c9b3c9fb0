import { vehicleService } from '@/services/vehicleService';

import { useChoices } from './useChoices';

/** The check forms by which reports can be filtered. */
export const useCheckTypeChoices = (isNeeded = true) =>
  useChoices(isNeeded, async () => (await vehicleService.getDDRFormsDropdown()).data.data?.forms ?? null);
