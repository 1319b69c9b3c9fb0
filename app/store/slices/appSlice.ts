import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { ArrivedReport, OfflineRequest } from '@/records/offlineRequest';
import { colors } from '@/theme/colors';

import { setter } from './setter';

/** A remembered login. Its password rests in the secure store, see `credentialListeners`. */
export type SavedLogin = { username: string };

/**
 * The day ("7-3-2025") on which a user last saw the warning of company cards that expire; null after that user's logout.
 */
export type CompanyCardExpiryEntry = { id: number; date: string | null };

export type AppState = {
  isLoading: boolean;
  isFirstLoadCompleted: boolean;
  offlineRequests: OfflineRequest[];
  /** The reports that arrived within the last minutes. */
  arrivedReports: ArrivedReport[];
  supportLiveChatColor: string;
  savedLogins: SavedLogin[];
  isRememberMeWholeApp: boolean;
  isSocial: boolean;
  companyCardExpiryAlertShowDateAndID: CompanyCardExpiryEntry[];
};

const initialState: AppState = {
  isLoading: false,
  isFirstLoadCompleted: false,
  offlineRequests: [],
  arrivedReports: [],
  supportLiveChatColor: colors.primary,
  savedLogins: [],
  isRememberMeWholeApp: false,
  isSocial: false,
  companyCardExpiryAlertShowDateAndID: [],
};

/** User names are one and the same whatever their letter case. */
export const loginKey = (username: string) => username.toLowerCase();

export const appSlice = createSlice({
  name: 'app',
  initialState,
  reducers: {
    setIsLoading: setter<AppState, 'isLoading'>('isLoading'),
    setIsFirstLoad: setter<AppState, 'isFirstLoadCompleted'>('isFirstLoadCompleted'),
    setSupportLiveChatColor: setter<AppState, 'supportLiveChatColor'>('supportLiveChatColor'),
    setIsRememberMeWholeApp: setter<AppState, 'isRememberMeWholeApp'>('isRememberMeWholeApp'),
    setIsSocialApp: setter<AppState, 'isSocial'>('isSocial'),

    setArrivedReports: setter<AppState, 'arrivedReports'>('arrivedReports'),
    addOfflineRequest(state, { payload }: PayloadAction<OfflineRequest>) {
      state.offlineRequests.push(payload);
    },
    removeOfflineRequestById(state, { payload }: PayloadAction<OfflineRequest['id']>) {
      state.offlineRequests = state.offlineRequests.filter(request => request.id !== payload);
    },
    changeOfflineRequest(
      state,
      { payload }: PayloadAction<Partial<OfflineRequest> & Pick<OfflineRequest, 'id'>>,
    ) {
      const request = state.offlineRequests.find(held => held.id === payload.id);
      if (request) Object.assign(request, payload);
    },
    /** Puts a report behind all others of the queue. */
    moveOfflineRequestBack(state, { payload }: PayloadAction<OfflineRequest['id']>) {
      const isMoved = (request: OfflineRequest) => request.id === payload;
      state.offlineRequests = [
        ...state.offlineRequests.filter(request => !isMoved(request)),
        ...state.offlineRequests.filter(isMoved),
      ];
    },

    /** The password of the payload is filed by a listener and never reaches the state. */
    addLoginDetail(state, { payload }: PayloadAction<{ username: string; password: string }>) {
      const login = { username: payload.username };
      const known = state.savedLogins.findIndex(held => loginKey(held.username) === loginKey(login.username));
      if (known < 0) state.savedLogins.push(login);
      else state.savedLogins[known] = login;
    },
    forgetLoginDetail(state, { payload }: PayloadAction<SavedLogin['username']>) {
      state.savedLogins = state.savedLogins.filter(held => loginKey(held.username) !== loginKey(payload));
    },
    setCompanyCardExpiryDate(state, { payload }: PayloadAction<CompanyCardExpiryEntry>) {
      const entries = state.companyCardExpiryAlertShowDateAndID;
      const known = entries.findIndex(entry => entry.id === payload.id);
      if (known < 0) entries.push(payload);
      else entries[known] = payload;
    },
  },
});

export const {
  setIsLoading,
  setIsFirstLoad,
  setSupportLiveChatColor,
  setIsRememberMeWholeApp,
  setIsSocialApp,
  setArrivedReports,
  addOfflineRequest,
  removeOfflineRequestById,
  changeOfflineRequest,
  moveOfflineRequestBack,
  addLoginDetail,
  forgetLoginDetail,
  setCompanyCardExpiryDate,
} = appSlice.actions;
