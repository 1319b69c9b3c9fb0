import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** When a vehicle's torque readings were saved; the next first reading waits 30 minutes. */
export type RecentTorqueReport = { vehicle_number: string; created_at: string };

export type VehicleState = { recentTorqueReports: RecentTorqueReport[] };

const initialState: VehicleState = { recentTorqueReports: [] };

export const vehicleSlice = createSlice({
  name: 'vehicle',
  initialState,
  reducers: {
    setVehicleTorqueReports(state, { payload }: PayloadAction<RecentTorqueReport>) {
      state.recentTorqueReports.push(payload);
    },
  },
});

export const { setVehicleTorqueReports } = vehicleSlice.actions;
