import type { ApiMethods } from '@/constants/appConstants';
import type { FormParts } from '@/utils/formParts';

import type { Id } from './common';

/** A report that waits for its back end. */
export type OfflineRequest = {
  id: string | number;
  /** The account that pressed the button. */
  userId?: Id;
  data: Record<string, unknown> | FormParts;
  url: string;
  method: `${ApiMethods}`;
  formName?: string;
  /** Request options; their `headers` member holds the request's headers. */
  headers?: { headers: Record<string, string | boolean> };
  /** Registration of the vehicle or trailer that it is about. */
  vehicle?: string;
  /** When the button was pressed, in ms. */
  madeAt?: number;
  /** When it first went out, in ms. Without an answer it may have arrived all the same. */
  sentAt?: number;
  /** One that looks the same went out while it waited. Which of them has arrived can't be told: it is sent in any case. */
  hasTwin?: boolean;
  /** The back end's words against it. Asking again wouldn't change them: it waits for the next connection. */
  refused?: string;
  /** Its driver has read them. */
  isRefusalRead?: boolean;
};
