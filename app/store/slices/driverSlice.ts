import { createSlice } from '@reduxjs/toolkit';

export type DriverState = { whoWasTheDriverList: unknown[] };

const initialState: DriverState = { whoWasTheDriverList: [] };

export const driverSlice = createSlice({ name: 'driver', initialState, reducers: {} });
