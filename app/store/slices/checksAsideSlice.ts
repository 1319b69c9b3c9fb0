import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { sameId, type Id } from '@/records/common';

import type { OpenCheck } from './vehicleCheckSlice';
import type { VehicleChecksTimerState } from './vehicleChecksTimerSlice';

/** An open check whose driver isn't the active account. */
export type CheckAside = { driverId: Id; check: OpenCheck; timer: VehicleChecksTimerState };

/** One a driver. */
export type ChecksAsideState = { checks: CheckAside[] };

const initialState: ChecksAsideState = { checks: [] };

const without = (state: ChecksAsideState, driverId: Id) =>
  state.checks.filter(held => !sameId(held.driverId, driverId));

export const checksAsideSlice = createSlice({
  name: 'checksAside',
  initialState,
  reducers: {
    addCheckAside: (state, { payload }: PayloadAction<CheckAside>) => ({
      checks: [...without(state, payload.driverId), payload],
    }),
    removeCheckAside: (state, { payload: driverId }: PayloadAction<Id>) => ({
      checks: without(state, driverId),
    }),
  },
});

export const { addCheckAside, removeCheckAside } = checksAsideSlice.actions;
