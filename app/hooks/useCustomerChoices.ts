import { signatoryService } from '@/services/signatoryService';

import { useChoices } from './useChoices';

/** The customers whom an installer looks after. */
export const useCustomerChoices = (isNeeded = true) =>
  useChoices(isNeeded, async () => (await signatoryService.getClientsDropdown()).data ?? null);
