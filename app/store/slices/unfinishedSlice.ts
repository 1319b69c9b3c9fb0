import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { LaunchImageResponse } from '@/platform/camera';
import type { Id } from '@/records/common';

import type { OpenCheck } from './vehicleCheckSlice';
import type { VehicleChecksTimerState } from './vehicleChecksTimerSlice';

/** A wheel reading from its first wheel on, as the route that opens it with everything in it. */
export type OpenReading = {
  begunAt: number;
  /** Registration of the vehicle or trailer. */
  vehicle?: string;
  route: readonly [name: string, params: object];
};

/** A report of an accident as far as it is entered. */
export type BegunAccident = {
  /** In ms, as all moments here. */
  begunAt: number;
  answers: Record<string, string>;
  /** Days and times that were picked, by their field. Others are answered by the moment at which the form opened. */
  moments: Record<string, number>;
  photos: { uri: string }[];
  video?: LaunchImageResponse;
  /** A photo was being taken. */
  isPhotographed: boolean;
};

export type AccidentKind = 'workshopAccident' | 'roadAccident';

export type UnfinishedWork = Partial<Record<AccidentKind, BegunAccident>> & {
  /** While another account is active. Otherwise it is the one in `vehicleChecks`. */
  check?: { answers: OpenCheck; timer: VehicleChecksTimerState };
  reading?: OpenReading;
};

/** What drivers have begun and not submitted, by their ids: a restart or another account may come between. */
export type UnfinishedState = Record<string, UnfinishedWork | undefined>;

const initialState: UnfinishedState = {};

export const unfinishedSlice = createSlice({
  name: 'unfinished',
  initialState,
  reducers: {
    /** One of each kind a driver; `undefined` takes it away. */
    fileWork: (state, { payload }: PayloadAction<UnfinishedWork & { driverId: Id }>) => {
      const { driverId, ...work } = payload;
      return { ...state, [driverId]: { ...state[driverId], ...work } };
    },
    forgetWorkOf: (state, { payload: driverId }: PayloadAction<Id>) => ({ ...state, [driverId]: undefined }),
  },
});

export const { fileWork, forgetWorkOf } = unfinishedSlice.actions;
