import type { Draft, PayloadAction } from '@reduxjs/toolkit';

/** The reducer of an action that puts its payload into one field. */
export const setter =
  <State, Key extends keyof State>(key: Key) =>
  (state: Draft<State>, action: PayloadAction<State[Key]>) => {
    (state as State)[key] = action.payload;
  };
