import type { DayRange } from '@/components/inputs/RangeCalendar/range';
import type { ActivityChart, ActivityChartRequest } from '@/records/activityChart';
import { chartsService } from '@/services/chartsService';
import { writeDate } from '@/utils/dates';

export type ChartKind = ActivityChartRequest['type'];

const firstOf = <Entry>(entries: Record<string, Entry>): [string?, Entry?] =>
  Object.entries(entries)[0] ?? [];

async function fetchDriver(request: ActivityChartRequest) {
  const [days, graph] = await Promise.all([
    chartsService.getDriverOrVehicleAllActivityData(request),
    chartsService.getDriverOrVehicleActivityChartData2(request),
  ]);
  if (!graph.data || !days.data) throw graph;
  const [name, data] = firstOf(graph.data);
  return { name, data, activityData: firstOf(days.data)[1] };
}

async function fetchVehicle(request: ActivityChartRequest) {
  const [days, graph] = await Promise.all([
    chartsService.getDriverOrVehicleAllActivityData(request),
    chartsService.getDriverOrVehicleActivityChartData(request),
  ]);
  if (!graph.data) throw graph;
  const [name, graph_data] = firstOf(graph.data);
  return { name, data: graph_data && { graph_data }, activityData: name ? days.data?.[name] : undefined };
}

/** The activity on some days; nothing if there was none. */
export async function fetchChart(
  type: ChartKind,
  company_name: string | undefined,
  apiParam: string,
  { start, end }: Required<DayRange>,
): Promise<ActivityChart | undefined> {
  const request: ActivityChartRequest = {
    company_name,
    [type === 'Driver' ? 'card_number' : 'registration_number']: [apiParam],
    start_date: writeDate(start, 'yyyy-MM-dd'),
    end_date: writeDate(end, 'yyyy-MM-dd'),
    type,
  };
  const { name, data, activityData } = await (type === 'Driver' ? fetchDriver : fetchVehicle)(request);
  if (!name || !data?.graph_data?.length) return undefined;
  return { name, apiParam, data, activityData: activityData ?? [] };
}

/** The message if there was no activity. */
export const nothingFound: Record<ChartKind, [title: string, message: string]> = {
  Driver: ['Alert', 'No records found'],
  Vehicle: ['Error', 'No data found for selected vehicle'],
};
