import { useEffect, useState } from 'react';

import { generalService } from '@/services/generalService';
import type { PellundAnswer } from '@/services/pellund';

import type { VehicleTachoRecord } from './drivingHours';

/** What the tachograph tells of a vehicle's driver. A failure leaves what was known. */
export function useTachoRecord(registration: string) {
  const [record, setRecord] = useState<VehicleTachoRecord>();
  const [request, setRequest] = useState({});
  const [answeredRequest, setAnsweredRequest] = useState<object>();

  useEffect(() => {
    const leaving = new AbortController();
    const { signal } = leaving;
    generalService
      .sigDriverTachoData<PellundAnswer<VehicleTachoRecord>>(registration, { signal })
      .then(({ data }) => data?.IMEI && setRecord(data))
      .catch(() => undefined)
      .then(() => !signal.aborted && setAnsweredRequest(request));
    return () => leaving.abort();
  }, [registration, request]);

  return { record, isLoading: answeredRequest !== request, refresh: () => setRequest({}) };
}

export type TachoRecord = ReturnType<typeof useTachoRecord>;
