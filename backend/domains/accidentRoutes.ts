import { NotificationTypes as Types } from '@/constants/notificationTypes';
import type { AccidentReportStatus } from '@/records/accidentReports';

import { byId, nextId, ok, paged, refuseFields } from '../core/answers';
import { indexed, type Body } from '../core/bodies';
import { keepFile } from '../core/files';
import type { Call, Routes } from '../core/routes';
import {
  accidentDocument,
  accidentDriver,
  accidentRecord,
  visibleAccidents,
  type AccidentKind,
} from './accidents';
import { fullName } from './accounts';
import { addMessage, commentRecord } from './infringements';
import { notify, notifyManagers } from './notifications';

const types = {
  personal: {
    created: Types.PERSONAL_ACCIDENT_REPORT_CREATED,
    approved: Types.APPROVED_PERSONAL_ACCIDENT_REPORT,
    chat: Types.PERSONAL_ACCIDENT_CHAT,
  },
  road: {
    created: Types.ROAD_ACCIDENT_REPORT_CREATED,
    approved: Types.APPROVED_ROAD_ACCIDENT_REPORT,
    chat: Types.ROAD_ACCIDENT_CHAT,
  },
};

/** The fields of the form that a report's document lists. */
const told = {
  base_site: 'Base site',
  a_i_site: 'Site of the accident',
  employee_name: 'Who was hurt',
  nature_of_injury: 'Injury',
  risk_rating: 'Risk rating',
  name: 'Driver',
  date_of_accident: 'Day',
  location_of_accident: 'Place',
};

const findAccident = ({ world, account }: Call, kind: AccidentKind, id: unknown) =>
  byId(visibleAccidents(world, account, kind), id, 'Report');

const list = (kind: AccidentKind) => (call: Call) =>
  ok(
    paged(visibleAccidents(call.world, call.account, kind), call.query.page, accident =>
      accidentRecord(call.world, accident),
    ),
  );

const detail = (kind: AccidentKind) => (call: Call) => {
  const accident = findAccident(call, kind, call.params.id);
  return ok({ driver: accidentDriver(call.world, accident), file_url: accidentDocument(accident) });
};

const save = (kind: AccidentKind, description: string) => (call: Call) => {
  const { world, account, body } = call;
  refuseFields({ [description]: !body[description] && 'Please describe what happened.' });
  const id = nextId(world.accidents.filter(held => held.kind === kind));
  const kept = (field: string, media_type: 'image' | 'video') =>
    indexed(body, field).flatMap(file => {
      const image_url = keepFile(world, file);
      return image_url ? { media_type, image_url } : [];
    });
  world.accidents.unshift({
    kind,
    id,
    driverId: account.id,
    status: 'pending',
    created: world.clock.now(),
    media: [...kept('d_images', 'image'), ...kept('d_video', 'video')],
    hasLogo: true,
    facts: Object.entries(told).flatMap(([field, label]) =>
      body[field] ? [[label, String(body[field])] as [string, string]] : [],
    ),
    story: String(body[description]),
    messages: [],
  });
  notifyManagers(world, account, {
    text: `${fullName(account)} has reported an accident`,
    type: types[kind].created,
    type_id: id,
  });
  return ok(undefined, { message: 'Report saved' });
};

const changeStatus = (kind: AccidentKind) => (call: Call<{ id: number; status: AccidentReportStatus }>) => {
  const accident = findAccident(call, kind, call.body.id);
  const { world, account } = call;
  accident.status = call.body.status;
  if (accident.status === 'approve' && accident.driverId !== account.id)
    notify(world, {
      to: accident.driverId,
      from: account.id,
      text: 'Your accident report was approved',
      type: types[kind].approved,
      type_id: accident.id,
    });
  return ok();
};

const comments = (kind: AccidentKind) => (call: Call) => {
  const accident = findAccident(call, kind, call.query[`${kind}_accident_report_id`]);
  return ok({
    comments: paged(accident.messages, call.query.page, message => commentRecord(call.world, message)),
    status: accident.status,
    driver: accidentDriver(call.world, accident),
  });
};

const saveComment = (kind: AccidentKind) => (call: Call<Body & { comments?: string }>) => {
  const { world, account, body } = call;
  const accident = findAccident(call, kind, body[`${kind}_accident_report_id`]);
  const images = indexed(body, 'comment_images').flatMap(image => keepFile(world, image) ?? []);
  refuseFields({ comments: !body.comments?.trim() && !images.length && 'Please enter a message.' });
  const message = addMessage(world, accident, { from: account.id, text: body.comments ?? '', images });
  const event = {
    text: `${fullName(account)}: ${body.comments}`,
    type: types[kind].chat,
    type_id: accident.id,
  };
  if (account.id === accident.driverId) notifyManagers(world, account, event);
  else notify(world, { ...event, to: accident.driverId, from: account.id });
  return ok({ data: { ...commentRecord(world, message), user_id: account.id } });
};

export const accidentRoutes: Routes = {
  'GET /all_personal_accident_reports': list('personal'),
  'GET /all_road_accident_reports': list('road'),
  'GET /personal_accident_report_detail/:id': detail('personal'),
  'GET /road_accident_report_detail/:id': detail('road'),
  'POST /save_personal_accident_report': save('personal', 'how_event_occur'),
  'POST /save_road_accident_report': save('road', 'description'),
  'POST /change_status': changeStatus('personal'),
  'POST /update_road_accident_report_status': changeStatus('road'),
  'GET /get_personal_accident_report_comments': comments('personal'),
  'GET /get_road_accident_report_comments': comments('road'),
  'POST /save_personal_accident_report_comments': saveComment('personal'),
  'POST /save_road_accident_report_comments': saveComment('road'),
};
