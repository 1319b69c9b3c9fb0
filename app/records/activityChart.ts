/** What a chart of tachograph activity is asked for with: either a driver's card or a vehicle. */
export type ActivityChartRequest = {
  company_name?: string;
  card_number?: string[];
  registration_number?: string[];
  /** "2024-03-05". */
  start_date: string;
  end_date: string;
  type: 'Driver' | 'Vehicle';
};

/** One bar of the chart. */
export type ActivityGraphRow = {
  /** `level` is the height of the bar. */
  value: [start: number, end: number, level: number, category: string, unused?: unknown, label?: string];
  itemStyle?: { color?: string };
};

export type ActivityInfringementMarker = {
  name: string;
  /** "2024-03-05 13:00:00" and the level. */
  coord: [time: string, level: number];
  value: [title: string, description: string];
};

type ActivityPeriod = {
  /** 0 to 6. */
  activity: number;
  activity_start_time?: string;
  activity_end_time?: string;
  duration?: string | number;
  description?: string;
};

/** The minutes that each activity took on one day. */
export type ActivityDaySummary = {
  /** The day, in seconds since 1970: drivers have it here, vehicles in `timeReal`. */
  activityRecordDate?: number;
  timeReal?: number;
  available: number;
  break: number;
  driving: number;
  rest: number;
  shortrest: number;
  unknown: number;
  work: number;
  sub_row?: ActivityPeriod[];
};

export type ActivityGraph = {
  graph_data: ActivityGraphRow[];
  infringements?: ActivityInfringementMarker[];
};

/** The activity of some days. `apiParam` is the number of the driver's card, or of the vehicle's plate. */
export type ActivityChart = {
  name: string;
  apiParam: string;
  data: ActivityGraph;
  activityData: ActivityDaySummary[];
};
