/** One alert of the manager's home; every field is optional text. */
export type DashboardAlertRecord = Partial<
  Record<
    'vehicle' | 'time' | 'mot' | 'tax' | 'last_fuel_level' | 'current_fuel_level' | 'difference',
    string | null
  >
>;

/** Alerts by the name of their group. */
export type DashboardAlerts = Record<string, DashboardAlertRecord[]>;
