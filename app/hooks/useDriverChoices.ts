import { signatoryService } from '@/services/signatoryService';
import type { Id } from '@/records/common';

import { useChoices } from './useChoices';

/** The drivers of a company. Without a company there are none. */
export const useDriverChoices = (companyId: Id | null | undefined) =>
  useChoices(companyId, async () => (await signatoryService.getDriverssDropdown(companyId!)).data ?? null);
