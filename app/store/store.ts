import { combineReducers, configureStore, createAction, type UnknownAction } from '@reduxjs/toolkit';

import type { OfflineRequest } from '@/records/offlineRequest';

import { credentialListeners } from './credentialListeners';
import { createPersistor } from './persistence/persistor';
import { appSlice } from './slices/appSlice';
import { authSlice } from './slices/authSlice';
import { generalSlice } from './slices/generalSlice';
import { networkSlice } from './slices/networkSlice';
import { reportsSlice } from './slices/reportsSlice';
import { socialSlice } from './slices/socialSlice';
import { forgetOldWork, unfinishedSlice } from './slices/unfinishedSlice';
import { vehicleCheckSlice } from './slices/vehicleCheckSlice';
import { vehicleChecksTimerSlice } from './slices/vehicleChecksTimerSlice';
import { vehicleSlice } from './slices/vehicleSlice';

const slices = combineReducers({
  app: appSlice.reducer,
  unfinished: unfinishedSlice.reducer,
  vehicleChecks: vehicleCheckSlice.reducer,
  vehicleChecksTimer: vehicleChecksTimerSlice.reducer,
  auth: authSlice.reducer,
  reports: reportsSlice.reducer,
  general: generalSlice.reducer,
  vehicle: vehicleSlice.reducer,
  network: networkSlice.reducer,
  social: socialSlice.reducer,
});

export type RootState = ReturnType<typeof slices>;

const restoreState = createAction<Partial<RootState>>('restore');

/**
 * An iPhone that was set up from another's copy has that one's reports, but nobody's token. The other may have sent them
 * since: they count as sent, and are looked for first.
 */
function withCopiedReports({ app, auth }: RootState): RootState['app'] {
  if (auth.allLoggedInUsers.length) return app;
  const asSent = (report: OfflineRequest) => ({ ...report, sentAt: report.sentAt ?? report.madeAt });
  return { ...app, offlineRequests: app.offlineRequests.map(asSent) };
}

/**
 * What was found on the device takes the place of the initial state. Only a push token that this start has brought is
 * newer.
 */
function reducer(state: RootState | undefined, action: UnknownAction): RootState {
  if (!state || !restoreState.match(action)) return slices(state, action);
  const restored = { ...state, ...action.payload };
  const fcmToken = state.general.fcmToken || restored.general.fcmToken;
  return {
    ...restored,
    app: withCopiedReports(restored),
    unfinished: unfinishedSlice.reducer(restored.unfinished, forgetOldWork()),
    general: { ...restored.general, fcmToken },
  };
}

/** The toolkit's checks in development builds would walk through every letter of these photos, and make the app slow. */
const withPhotos = ['vehicleChecks', 'unfinished', 'app.offlineRequests'];
const carryingPhotos = [
  'restore',
  'app/addOfflineRequest',
  'app/changeOfflineRequest',
  'unfinished/fileWork',
  'vehicleChecks/resumeCheck',
  'vehicleChecks/setQuestionData',
];

function createStore() {
  return configureStore({
    reducer,
    middleware: getDefault =>
      getDefault({
        serializableCheck: { ignoredPaths: withPhotos, ignoredActions: carryingPhotos },
        immutableCheck: { ignoredPaths: withPhotos },
      }).prepend(credentialListeners().middleware),
  });
}

export const store = createStore();

export type AppDispatch = typeof store.dispatch;

export const persistor = createPersistor(store, slicesFound =>
  restoreState(slicesFound as Partial<RootState>),
);

/** Whether a report is stored on the device too: one that only the running app holds may be lost with it. */
export const isReportKept = ({ id }: OfflineRequest): boolean =>
  (persistor.written() as Partial<RootState>).app?.offlineRequests.some(kept => kept.id === id) ?? false;
