import { useEffect, useState } from 'react';

import { useRetryOnceConnected } from '@/hooks/useRetryOnceConnected';
import type { PellundAnswer } from '@/records/telematics';
import { connections } from '@/services/checkNetwork/connections';
import { generalService } from '@/services/generalService';

import type { VehicleTachoRecord } from './drivingHours';

/** What the tachograph knows of a vehicle's driver. After a failure, the last answer stays. */
export function useTachoRecord(registration: string) {
  const [record, setRecord] = useState<VehicleTachoRecord>();
  const [request, setRequest] = useState({});
  const [settled, setSettled] = useState<{ request: object; failedAt?: number }>();
  const refresh = () => setRequest({});

  useEffect(() => {
    const leaving = new AbortController();
    const { signal } = leaving;
    const at = connections.get();
    const settle = (failedAt?: number) => !signal.aborted && setSettled({ request, failedAt });
    generalService
      .sigDriverTachoData<PellundAnswer<VehicleTachoRecord>>(registration, { signal })
      .then(({ data }) => {
        if (data?.IMEI) setRecord(data);
        settle();
      })
      .catch(() => settle(at));
    return () => leaving.abort();
  }, [registration, request]);

  const isLoading = settled?.request !== request;
  const failedAt = isLoading ? undefined : settled.failedAt;
  useRetryOnceConnected(failedAt, refresh);
  return { record, isLoading, hasFailed: failedAt !== undefined, refresh };
}

export type TachoRecord = ReturnType<typeof useTachoRecord>;
