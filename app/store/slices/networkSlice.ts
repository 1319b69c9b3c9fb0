import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** Whether the internet was last reported reachable; null while that isn't known. Only true counts as connected. */
export type NetworkState = { isConnected: boolean | null };

const initialState: NetworkState = { isConnected: null };

export const networkSlice = createSlice({
  name: 'network',
  initialState,
  reducers: {
    connectionChange(state, { payload }: PayloadAction<boolean | null>) {
      state.isConnected = payload;
    },
  },
});

export const { connectionChange } = networkSlice.actions;
