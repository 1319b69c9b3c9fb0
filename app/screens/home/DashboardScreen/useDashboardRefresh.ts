import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';

import { usePopupShow } from '@/components/dialogs/usePopupShow';
import { useStableCallback } from '@/hooks/useStableCallback';
import { refreshAccountOnVisit } from '@/services/authService/refreshAccount';
import { notificationService } from '@/services/notificationService';
import { vehiclesManagementService } from '@/services/vehiclesManagementService';
import { abandonOpenCheck } from '@/store/openCheck';
import { activeUserId } from '@/store/selectors';
import { store } from '@/store/store';

import { useCompanyCardWarnings } from '../useCompanyCardWarnings';

/** Each time the manager comes home: the fleet and the account as they are now, then what the company must know. */
export function useDashboardRefresh(isSheetOpen: boolean) {
  const [isLoading, setIsLoading] = useState(false);
  const { openPopup } = usePopupShow();
  const { check: checkCards, modals } = useCompanyCardWarnings();

  const refresh = useStableCallback(async (left: AbortSignal) => {
    const state = store.getState();
    // Who comes back to the list finds it as it was.
    if (isSheetOpen || !activeUserId(state) || state.network.isConnected === false) return;
    abandonOpenCheck();
    refreshAccountOnVisit();
    setIsLoading(true);
    await vehiclesManagementService.getSignatoryVehiclesSmallData().catch(() => undefined);
    if (left.aborted) return;
    setIsLoading(false);
    void checkCards(left);
    const announcement = await notificationService.getAppAnnouncements().catch(() => undefined);
    const message = announcement?.data?.alert_msg;
    if (message && !left.aborted) openPopup({ title: 'Alert!', description: message, status: 'info' });
  });

  useFocusEffect(
    useCallback(() => {
      const leaving = new AbortController();
      void refresh(leaving.signal);
      return () => {
        leaving.abort();
        setIsLoading(false);
      };
    }, [refresh]),
  );

  return { isLoading, modals };
}
