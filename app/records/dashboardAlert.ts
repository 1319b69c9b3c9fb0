/** One alert of the manager's home; every field is optional text. */
export type DashboardAlertRecord = Partial<
  Record<
    'vehicle' | 'time' | 'mot' | 'tax' | 'last_fuel_level' | 'current_fuel_level' | 'difference',
    string | null
  >
>;

/** Alerts by the name of their group. A list that the back end has filtered may come numbered, an empty one as null. */
export type DashboardAlerts = Record<
  string,
  DashboardAlertRecord[] | Record<string, DashboardAlertRecord> | null
>;
