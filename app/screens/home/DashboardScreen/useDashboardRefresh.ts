import { useState } from 'react';

import { UserRole } from '@/constants/userRoles';
import { useRetryOnceConnected } from '@/hooks/useRetryOnceConnected';
import { useStableCallback } from '@/hooks/useStableCallback';
import { openPopup } from '@/platform/toasts';
import { refreshAccountOnVisit } from '@/services/authService/refreshAccount';
import { connections } from '@/services/checkNetwork/connections';
import { notificationService } from '@/services/notificationService';
import { vehiclesManagementService } from '@/services/vehiclesManagementService';
import { abandonOpenCheck } from '@/store/openCheck';
import { activeRole, activeUserId } from '@/store/selectors';
import { store } from '@/store/store';
import { quietly } from '@/utils/quietly';

import { useCompanyCardWarnings } from '../useCompanyCardWarnings';
import { useVisit } from '../useVisit';

type Failure = { at: number; repeat: () => void };

/** Whenever the manager comes home: loads fleet and account, then shows warnings and announcements. */
export function useDashboardRefresh(isSheetOpen: boolean) {
  const [isLoading, setIsLoading] = useState(false);
  const [failure, setFailure] = useState<Failure>();
  const { check: checkCards, modals } = useCompanyCardWarnings();

  async function loadFleet(left: AbortSignal) {
    const at = connections.get();
    setFailure(undefined);
    setIsLoading(true);
    const fleet = await vehiclesManagementService.getSignatoryVehiclesSmallData().catch(() => undefined);
    if (left.aborted) return;
    setIsLoading(false);
    if (!fleet) setFailure({ at, repeat: () => void loadFleet(left) });
  }

  const refresh = useStableCallback(async (left: AbortSignal) => {
    const state = store.getState();
    if (!activeUserId(state)) return;
    // With the sheet up, the user comes back to the list, which must stay as it was. An empty list is loaded, though.
    if (isSheetOpen && state.vehicleChecks.vehiclesWithMapData.length > 0) return;
    if (state.network.isConnected === false) {
      setFailure({ at: connections.get(), repeat: () => void refresh(left) });
      return;
    }
    abandonOpenCheck();
    refreshAccountOnVisit();
    await loadFleet(left);
    if (left.aborted) return;
    void checkCards(left);
    if (activeRole(store.getState()) !== UserRole.Signatory) return;
    const announcement = await quietly(
      notificationService.getAppAnnouncements(),
      'The announcement could not be loaded.',
    );
    const message = announcement?.data?.alert_msg;
    if (message && !left.aborted) openPopup({ title: 'Alert!', description: message, status: 'info' });
  });

  useVisit(() => {
    const leaving = new AbortController();
    void refresh(leaving.signal);
    return () => {
      leaving.abort();
      setIsLoading(false);
      setFailure(undefined);
    };
  });

  useRetryOnceConnected(failure?.at, () => failure?.repeat());

  /** `retry` is set if the fleet couldn't be loaded. */
  return { isLoading, retry: failure?.repeat, modals };
}
