import { trailersService } from '@/services/trailersService';

import { useChoices } from './useChoices';

/** The trailers that the account may see. */
export const useTrailerChoices = (isNeeded = true) =>
  useChoices(isNeeded, trailersService.getTrailerDropdown);
