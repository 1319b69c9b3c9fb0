import type { ApiMethods } from '@/constants/appConstants';
import type { FormParts } from '@/utils/formParts';

/** A submission that waits for its back end. */
export type OfflineRequest = {
  id: string | number;
  /** The account that pressed the button. */
  userId?: number;
  data: Record<string, unknown> | FormParts;
  url: string;
  method: `${ApiMethods}`;
  formName?: string;
  /** Request options; their `headers` member holds the request's headers. */
  headers?: { headers: Record<string, string | boolean> };
  /** Queued although the network was there: no change of the connection will bring it on its way. */
  retry?: boolean;
};
