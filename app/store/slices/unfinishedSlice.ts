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
  /** In ms, like all moments here. */
  begunAt: number;
  answers: Record<string, string>;
  /** Days and times that were picked, by field. Where none was picked, the field shows when the form was opened. */
  moments: Record<string, number>;
  photos: { uri: string }[];
  video?: LaunchImageResponse;
  /** The phone may have closed the app behind its camera: a photo was being taken. */
  isPhotographed: boolean;
};

export type AccidentKind = 'workshopAccident' | 'roadAccident';

export type UnfinishedWork = Partial<Record<AccidentKind, BegunAccident>> & {
  /** The driver's open check or instant report while another account is active. Otherwise it stands in `vehicleChecks`. */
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
    /** A driver has one piece of work of each kind; `undefined` takes it away. */
    fileWork: (state, { payload }: PayloadAction<UnfinishedWork & { driverId: Id }>) => {
      const { driverId, ...work } = payload;
      return { ...state, [driverId]: { ...state[driverId], ...work } };
    },
    forgetWorkOf: (state, { payload: driverId }: PayloadAction<Id>) => ({ ...state, [driverId]: undefined }),
  },
});

export const { fileWork, forgetWorkOf } = unfinishedSlice.actions;

const longestMs = 7 * 24 * 60 * 60_000;

/** The next accident must not be reported with the answers of one that nobody went on with for a week. */
export function begunAccident(
  work: UnfinishedWork | undefined,
  kind: AccidentKind,
): BegunAccident | undefined {
  const held = work?.[kind];
  return held && Date.now() - held.begunAt < longestMs ? held : undefined;
}
