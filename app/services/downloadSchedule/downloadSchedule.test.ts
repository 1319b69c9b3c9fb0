import { apiInstancePellund } from '../api';
import { fakeNetwork, type FakeAnswer } from '../testing/fakeNetwork';
import { downloadSchedule, instantSchedule, scheduleRefusal } from './';

const network = fakeNetwork(apiInstancePellund);
const order = instantSchedule('Fairbeck Haulage', ['AB12 CDE'], new Date('2024-12-31T23:59:30Z'));
const offline = ['Unit offline'];

beforeEach(() => {
  network.sent.length = 0;
  network.answer = () => ({ body: { code: 200, data: {} } });
});

test('an instant download is due in a minute by the clock of UTC, also over midnight', () => {
  expect(order).toMatchObject({
    activity_start_date: '2024/12/1',
    due_date: '2025/1/1',
    due_time: '00:00',
    is_urgent: 1,
  });
});

test.each<[string, () => Promise<unknown>]>([
  [
    'GET /vehicle_schedule?paginate=true&page=1',
    () => downloadSchedule.getDownloadScheduleListing(undefined),
  ],
  [
    'GET /vehicle_schedule?paginate=true&company_name=A%20%26%20B&page=2',
    () => downloadSchedule.getDownloadScheduleListing('A & B', 2),
  ],
  ['POST /vehicle_schedule', () => downloadSchedule.createSchedule(order)],
  ['PUT /vehicle_schedule/7', () => downloadSchedule.createSchedule(order, 7)],
  [
    'GET /vehicle_schedule-delete-multiple?id%5B%5D=12%2C15',
    () => downloadSchedule.deleteMultipleSchedules([12, 15]),
  ],
  ['GET /get-vehicle-status?', () => downloadSchedule.getVehiclesRunningStatus([])],
])('%s', async (line, ask) => {
  await ask();
  expect(network.sent.map(request => request.line)).toEqual([line]);
});

test.each<[string, FakeAnswer, string | undefined]>([
  ['an HTTP status', { status: 422, body: { data: offline } }, 'Unit offline'],
  ['a code under a good one', { body: { code: 422, data: offline } }, 'Unit offline'],
  ['a code written as text', { body: { code: '500', message: 'no reason' } }, undefined],
  ['the sign-in page of a public network', { text: '<html>Welcome</html>' }, undefined],
  ['no answer', 'no answer', undefined],
])('a schedule is refused by %s', async (_, answer, reason) => {
  network.answer = () => answer;
  const refusal = await downloadSchedule.createSchedule(order).then(
    () => 'accepted',
    (failure: unknown) => failure,
  );
  expect(refusal).not.toBe('accepted');
  expect(scheduleRefusal(refusal)).toBe(reason);
});

test('only the code 200 says that a schedule was deleted', async () => {
  network.answer = () => ({ body: { code: '200' } });
  await expect(downloadSchedule.deleteMultipleSchedules([1])).resolves.toBeDefined();
  network.answer = () => ({ body: { code: 300 } });
  await expect(downloadSchedule.deleteMultipleSchedules([1])).rejects.toBeDefined();
});
