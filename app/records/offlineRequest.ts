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
  /** Registration of the vehicle or trailer that the report is about. */
  vehicle?: string;
  /** When the button was pressed, in ms. */
  madeAt?: number;
  /** When the report was first sent, in ms. Even without an answer it may have arrived. */
  sentAt?: number;
  /** The last post went out whole, and no answer came: the back end may still be filing the report. */
  isBeingFiled?: boolean;
  /**
   * A report that says the same waits too, or was sent within the last minutes. Since nobody can tell which of them has
   * arrived, this one is sent in any case.
   */
  hasTwin?: boolean;
  /** Why the back end has refused the report. It isn't tried again before the next connection. */
  refused?: string;
  /** The driver has read why. */
  isRefusalRead?: boolean;
};

/** What an arrived report said, and when it arrived, in ms: the next report that says the same must not be taken for it. */
export type ArrivedReport = { mark: string; at: number };
