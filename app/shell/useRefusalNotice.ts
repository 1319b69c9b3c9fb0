import { useEffect } from 'react';

import { showAlert } from '@/platform/dialogs';
import { useAppSelector } from '@/store/hooks';
import { ownReports } from '@/store/selectors';
import { changeOfflineRequest } from '@/store/slices/appSlice';
import { store, type RootState } from '@/store/store';

const unreadRefusal = (state: RootState) =>
  ownReports(state).find(report => report.refused !== undefined && !report.isRefusalRead);

/** A report that was called submitted and then refused: its driver has to know, once. The list keeps the words. */
export function useRefusalNotice() {
  const id = useAppSelector(state => unreadRefusal(state)?.id);

  useEffect(() => {
    const report = unreadRefusal(store.getState());
    if (id === undefined || !report) return;
    const { formName = 'A report', vehicle, refused } = report;
    const name = vehicle ? `${formName} (${vehicle})` : formName;
    showAlert('Report not accepted', `${name}: ${refused}`, [
      { text: 'OK', onPress: () => store.dispatch(changeOfflineRequest({ id, isRefusalRead: true })) },
    ]);
  }, [id]);
}
