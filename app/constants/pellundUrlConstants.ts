/** Paths of the Pellund telematics API, relative to `appConstants.pellundApiBase`, with or without a leading slash. */
export const pellundUrlConstants = {
  // Tacho download schedules
  schedule: '/vehicle_schedule',
  scheduleStatus: '/vehicle_schedule-statuses',
  getVehiclesByCompanyName: '/get_vehicles',
  getVehiclesRunningStatus: '/get-vehicle-status',
  deleteMultipleSchedules: '/vehicle_schedule-delete-multiple',

  // Trackers
  getDevicesForDeviceChange: 'get_devices',
  getVehiclesForDeviceChange: 'get_vehicles',
  performTrackerChangeDevice: 'device/change',

  // Activity charts
  getActivityChartVehicles: '/report/get_vehicle_units',
  getActivityChartDrivers: '/report/get_drivers',
  getVehicleOrDriverChartActivity: '/report/vehicle-activity-graph',
  getVehicleOrDriverAllActivity: '/report/all-activity',

  // Cards
  checkVehicleTachoCardExpiry: '/driver/list',
  checkCompanyCardExpiry: '/company_cards/list',

  // Trips
  getTripHistoryVehicleData: '/gps/list_by_vehicle',
} as const;
