import { pellundUrlConstants } from '@/constants/pellundUrlConstants';
import type { Id } from '@/records/common';
import type { TachoSchedule, TachoScheduleOrder, TachoScheduleStatus } from '@/records/tachoSchedule';
import type { PellundAnswer } from '@/records/telematics';

import { answerOf, apiInstancePellund, pathTo, whileItMoves, type PageOf } from '../api';
import { queryText, type Query } from '../api/query';

export { instantSchedule } from './instantSchedule';

type Request = {
  method?: 'get' | 'post' | 'put';
  path: string;
  query?: Query;
  body?: object;
  /** How long it may stand still, in milliseconds, where 30 seconds are wrong. */
  timeout?: number;
};

/** The lorries themselves may have to answer. */
const longestCheck = 320_000;

/** Also rejects refusals that come with HTTP 200. */
async function ask<Data>({
  method = 'get',
  path,
  query,
  body,
  timeout,
}: Request): Promise<PellundAnswer<Data>> {
  const url = path + (query ? queryText(query) : '');
  const { data } = await whileItMoves(
    watch => apiInstancePellund.request<PellundAnswer<Data>>({ method, url, data: body, ...watch }),
    { timeout },
  );
  if (Number(data?.code) >= 400) throw data;
  return data;
}

/** Remote downloads of tachograph data. A refusal rejects with its body or with the client's failure. */
export const downloadSchedule = {
  getDownloadScheduleListing: (company_name: string | undefined, page = 1) =>
    ask<PageOf<TachoSchedule>>({
      path: pellundUrlConstants.schedule,
      query: { paginate: true, company_name, page },
    }),

  getDownloadScheduleStatus: (vehicle_schedule_id: Id | undefined, page = 1) =>
    ask<PageOf<TachoScheduleStatus>>({
      path: pellundUrlConstants.scheduleStatus,
      query: { paginate: true, vehicle_schedule_id, page },
    }),

  getVehiclesForScheduleByCompany: (company_name: string | undefined) =>
    ask<{ registration_number: string }[]>({
      method: 'post',
      path: pellundUrlConstants.getVehiclesByCompanyName,
      body: { company_name },
    }),

  /** Orders a download, or with `editedId` changes an ordered one. */
  createSchedule: (schedule: TachoScheduleOrder, editedId?: Id) =>
    editedId === undefined
      ? ask({ method: 'post', path: pellundUrlConstants.schedule, body: schedule })
      : ask({ method: 'put', path: pathTo(pellundUrlConstants.schedule, editedId), body: schedule }),

  /** Whether vehicles can be read out now: one text for each, with "<br/>" between its lines. */
  getVehiclesRunningStatus: (registrations: string[]) =>
    ask<string[]>({
      path: pellundUrlConstants.getVehiclesRunningStatus,
      query: { registration_number: registrations.join(',') },
      timeout: longestCheck,
    }),

  async deleteMultipleSchedules(ids: Id[]) {
    const answer = await ask({
      path: pellundUrlConstants.deleteMultipleSchedules,
      query: { 'id[]': ids.join(',') },
    });
    if (Number(answer.code) !== 200) throw answer;
    return answer;
  },
};

/** Why a schedule was refused, in the service's words. */
export function scheduleRefusal(refusal: unknown): string | undefined {
  const body = (answerOf(refusal)?.data ?? refusal) as PellundAnswer | undefined;
  const [reason] = Array.isArray(body?.data) ? body.data : [];
  return typeof reason === 'string' && reason ? reason : undefined;
}
