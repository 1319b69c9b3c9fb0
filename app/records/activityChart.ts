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
  /** Start and end in milliseconds, the level up to which it is drawn, its category, a member unused, its label. */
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

/** A day with the minutes of each activity. */
export type ActivityDaySummary = {
  /** Seconds: of drivers, and of vehicles. */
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
