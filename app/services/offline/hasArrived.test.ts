import type { OfflineRequest } from '@/records/offlineRequest';
import { pushOneUserInUserData } from '@/store/slices/authSlice';
import { store } from '@/store/store';

import { apiInstance } from '../api/apiInstance';
import { account } from '../testing/accounts';
import { fakeNetwork } from '../testing/fakeNetwork';
import { hasArrived } from './hasArrived';

const network = fakeNetwork(apiInstance);

const sentAt = Date.parse('2026-03-02T06:00:00Z');
const about = { id: 1, userId: 1, method: 'POST', vehicle: 'AB12 CDE', sentAt } as const;
const check: OfflineRequest = {
  ...about,
  url: '/save-report-v2',
  formName: 'Start Checks',
  data: {
    vehicle_id: 7,
    form_id: 2,
    odometer_reading: '120450',
    trailer_no: '',
    questions: [
      { id: 1, action: 'yes', description: '' },
      { id: 2, action: 'no', description: 'Mirror cracked ' },
    ],
  },
};
const instant: OfflineRequest = {
  ...about,
  url: '/instant-save-report',
  data: [
    ['vehicle_id', '7'],
    ['odometer_reading', '120450'],
    ['question[0]', 'Mirrors'],
    ['answer[0]', 'Cracked\nLoose '],
    ['image[0]', { uri: 'kept:1', name: 'photo.jpg', type: 'image/jpeg' }],
  ],
};

const saved = {
  created_at: '2026-03-02T06:00:09.000000Z',
  vehicle: { vehicle_number: 'AB12 CDE' },
  trailer_no: null,
  odometer_reading: 120450,
};
const savedCheck = {
  ...saved,
  form_name: 'Start Checks',
  questions: [
    { id: 91, question: 'Mirrors', action: 'no', description: 'Mirror cracked' },
    { id: 90, question: 'Lights', action: 'yes', description: null },
  ],
};
const defect = {
  id: 92,
  question: 'Mirrors',
  // A browser's form ends lines like this.
  answer: 'Cracked\r\nLoose',
  defect_question_picture: 'https://a.test/1',
};
const savedInstant = { ...saved, questions: [defect] };
const [mirrors, lights] = savedCheck.questions;

const readings = [{ wheel_plan_setup_id: 71, torque_reading: '600' }];
const torque: OfflineRequest = {
  ...about,
  url: '/save-torque',
  data: { vehicle_id: '7', parent_id: null, odometer_reading: '120450', vehicle_torque_data: readings },
};
const secondTorque: OfflineRequest = { ...torque, data: { ...torque.data, parent_id: 5 } };
const savedTorque = {
  id: 5,
  vehicle: saved.vehicle,
  updated_at: '2026-03-02T06:00:09Z',
  odometer_reading: 120450,
  reading_detail: [{ id: 900, wheel_plan_setup_id: 71, torque_reading: 600 }],
};
const yesterday = { ...savedTorque, updated_at: '2026-03-01T06:00:00Z' };

const ben = { user: { full_name: 'Ben Cole' } };

const [single, twin] = [{ thread_depth: '8', age: '0123', tyre_changed: true }, { thread_depth: '9' }];
const tyres: OfflineRequest = {
  ...about,
  url: '/save/tyre-wheels-management',
  data: {
    vehicle_id: '7',
    odometer_reading: '120450',
    wheel_readings: [
      { id: 71, ...single, innerWheel: { id: 71 }, outerWheel: { id: 71 } },
      { id: 72, thread_depth: null, innerWheel: { id: 72, ...twin }, outerWheel: { id: 72 } },
    ],
  },
};
const tyresInJuly = { ...tyres, sentAt: Date.parse('2026-07-02T06:00:40Z') };
const savedTyres = {
  ...saved,
  created_at: '02-Mar-2026 06:00',
  list: [
    { id: 901, type: 'single', thread_depth: 8, age: '0123', is_tyre_changed: '1' },
    { id: 902, type: 'inner', multiTyreData: [{ type: 'inner', thread_depth: 9, is_tyre_changed: '0' }] },
  ],
};

beforeAll(() => void store.dispatch(pushOneUserInUserData(account(1, { full_name: 'Ann Reed' }))));

test.each<[string, OfflineRequest, object, boolean]>([
  ['the same check', check, savedCheck, true],
  ['the same instant report', instant, savedInstant, true],
  ['an earlier check', check, { ...savedCheck, created_at: '2026-03-02T05:50:00Z' }, false],
  ['another vehicle', check, { ...savedCheck, vehicle: { vehicle_number: 'XY99 ZZZ' } }, false],
  ['another trailer', check, { ...savedCheck, trailer_no: 'T4' }, false],
  ['another odometer reading', check, { ...savedCheck, odometer_reading: 120451 }, false],
  ['another note', check, { ...savedCheck, questions: [lights, { ...mirrors, description: 'Gone' }] }, false],
  ['one defect less', check, { ...savedCheck, questions: [lights] }, false],
  ['another form', check, { ...savedCheck, form_name: 'End Checks' }, false],
  ['another defect', instant, { ...saved, questions: [{ ...defect, question: 'Tyres' }] }, false],
  ['no photo', instant, { ...saved, questions: [{ ...defect, defect_question_picture: null }] }, false],
  ['the same torques', torque, savedTorque, true],
  ['the same torques of another vehicle', torque, { ...savedTorque, vehicle: null }, false],
  ['the same torques of another day', torque, yesterday, false],
  ['a first reading without its second', secondTorque, savedTorque, false],
  ['the same second reading', secondTorque, { ...yesterday, child: savedTorque }, true],
  ['the same check with its driver’s name', check, { ...savedCheck, driver_full_name: 'ann  reed ' }, true],
  ['a colleague’s check', check, { ...savedCheck, driver_full_name: 'Ben Cole' }, false],
  ['a colleague’s torques', torque, { ...savedTorque, ...ben }, false],
  ['a second reading after a colleague’s', secondTorque, { ...yesterday, ...ben, child: savedTorque }, true],
  ['the same tyres', tyres, savedTyres, true],
  ['the same tyres in summer', tyresInJuly, { ...savedTyres, created_at: '02-Jul-2026 07:00' }, true],
  ['tyres of an hour before', tyresInJuly, { ...savedTyres, created_at: '02-Jul-2026 06:00' }, false],
  ['tyres of an unknown time', tyres, { ...savedTyres, created_at: 'Today' }, false],
  ['a colleague’s tyres', tyres, { ...savedTyres, ...ben }, false],
  ['one tyre less', tyres, { ...savedTyres, list: savedTyres.list.slice(1) }, false],
  ['the same tyres at another odometer reading', tyres, { ...savedTyres, odometer_reading: 120451 }, false],
])('a report is known again by what it says: %s', async (_, sent, found, isSame) => {
  network.answer = ({ line }) => {
    if (line.startsWith('GET /torque'))
      return { body: { status: 200, data: { reports: { data: [found] } } } };
    if (line.startsWith('GET /tyre'))
      return {
        body: {
          data: line.includes('?page') ? { list: { data: [found] } } : { ...found, listing_object: found },
        },
      };
    return { body: line.includes('?page') ? { data: [{ id: 5 }] } : found };
  };
  expect(await hasArrived(sent)).toBe(isSame);
});

test('a report is found behind those that were sent while its answer was awaited', async () => {
  const newer = { ...savedCheck, odometer_reading: 120451 };
  network.answer = ({ line }) => {
    if (line.includes('?page')) return { body: { data: [9, 8, 7, 6, 5].map(id => ({ id })) } };
    return { body: line.endsWith('/5') ? savedCheck : newer };
  };
  expect(await hasArrived(check)).toBe(true);
});
