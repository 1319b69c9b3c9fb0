import { request } from 'node:http';

import fastify from 'fastify';
import { io } from 'socket.io-client';

import type { StandIn } from '../backend/createServer';
import { demoPassword } from '../backend/domains/accounts';
import { expect, test } from './journey';

type Answer = { httpStatus: number; [field: string]: any };

/** Sends requests to the back end as one of the demo accounts. */
async function signIn({ origin }: StandIn & { origin: string }, email: string) {
  async function ask(method: string, path: string, body?: object | FormData): Promise<Answer> {
    const isForm = body instanceof FormData;
    const response = await fetch(`${origin}/api${path}`, {
      method,
      headers: {
        authorization: `Bearer ${token}`,
        ...(!isForm && body && { 'content-type': 'application/json' }),
      },
      body: isForm ? body : JSON.stringify(body),
    });
    return { httpStatus: response.status, ...(await response.json()) };
  }
  let token = '';
  ({ access_token: token } = await ask('POST', '/login', {
    email,
    password: demoPassword,
    device_id: 'phone',
  }));
  return {
    get: (path: string) => ask('GET', path),
    post: (path: string, body: object | FormData = {}) => ask('POST', path, body),
  };
}

const tyrePhoto = 'data:image/jpeg;base64, /9j/4AAQ';

const check = {
  vehicle_id: '1',
  client_id: 7,
  form_id: 1,
  odometer_reading: 121100,
  trailer_no: 'FB12',
  questions: [
    { question_text: 'Lights', action: 'yes' },
    { question_text: 'Tyres', action: 'no', description: 'Cut in sidewall', picture: tyrePhoto },
  ],
};

const list = (type: string, status: string) => ['/v3/signatory-reports?page=1', { type, status }] as const;

test('a check goes from the driver’s list over closing and approval to the closed list', async ({
  standIn,
}) => {
  const driver = await signIn(standIn, 'driver');
  const manager = await signIn(standIn, 'manager');
  const before = await manager.get('/system_notifications?page=1&');
  const { data } = await driver.post('/save-report-v2', check);

  const [own] = (await driver.get('/v3/driver-defect-reports?page=1&')).data;
  expect(own).toMatchObject({ id: data.report_id, form_name: 'Vehicle Start Checks' });
  expect((await driver.get('/v2/last_odometer?id=1')).data).toBe(121100);
  const [open] = (await manager.post(...list('defected', 'pending'))).data;
  expect(open.id).toBe(data.report_id);
  const after = await manager.get('/system_notifications?page=1&');
  expect(after.unread_notifications).toBe(before.unread_notifications + 1);
  expect(after.data[0].text).toBe('Tom Hartley found a defect on YJ21 KLM');

  const details = `/v3/report-details?report_id=${data.report_id}&action=no`;
  const [defect] = (await manager.get(details)).data.details;
  expect(defect).toMatchObject({ status: 'pending', description: 'Cut in sidewall' });
  expect((await fetch(defect.defect_picture)).headers.get('content-type')).toBe('image/jpeg');

  expect((await manager.post('/close-report', { report_id: data.report_id })).status).toBe(400);
  await manager.post('/update-report-detail-comments', { report_detail_id: defect.id, comments: 'New tyre' });
  expect((await manager.get(details)).data.details[0]).toMatchObject({
    status: 'closed',
    comments: 'New tyre',
  });
  expect((await manager.post('/close-report', { report_id: data.report_id })).status).toBe(200);

  const stillOpen = (await manager.post(...list('defected', 'pending'))).data;
  expect(stillOpen.map(({ id }: { id: number }) => id)).not.toContain(data.report_id);
  expect((await manager.post(...list('defected', 'closed'))).data[0].id).toBe(data.report_id);
  const [told] = (await driver.get('/system_notifications?page=1&')).data;
  expect(told).toMatchObject({ type: 'defect_report_approved', type_id: data.report_id });
});

test('an instant report keeps each photo with its defect', async ({ standIn }) => {
  const driver = await signIn(standIn, 'driver');
  const form = new FormData();
  for (const [name, value] of Object.entries({
    vehicle_id: '1',
    'question[0]': 'Horn',
    'answer[0]': 'Silent',
  }))
    form.append(name, value);
  form.append('question[1]', 'Mirrors');
  form.append('answer[1]', 'Cracked');
  form.append('image[1]', new File(['photo'], 'reportImage1.jpg', { type: 'image/jpeg' }));
  const { data } = await driver.post('/instant-save-report', form);

  const { questions } = await driver.get(`/instant-defect-detail/${data.report_id}`);
  expect(questions).toMatchObject([
    { question: 'Horn', answer: 'Silent', defect_question_picture: null },
    { question: 'Mirrors', answer: 'Cracked' },
  ]);
  expect(await (await fetch(questions[1].defect_question_picture)).text()).toBe('photo');
  expect(
    standIn.control.received.find(({ path }) => path === '/api/instant-save-report')?.parts?.at(-1),
  ).toEqual({
    name: 'image[1]',
    file: { name: 'reportImage1.jpg', type: 'image/jpeg', size: 5 },
  });
});

test('a second torque reading closes the first, and clocking in is remembered', async ({ standIn }) => {
  const driver = await signIn(standIn, 'driver');
  const reading = {
    vehicle_id: '1',
    wheel_plan_id: 2,
    odometer_reading: '120600',
    parent_id: null as number | null,
    vehicle_torque_data: [{ wheel_plan_setup_id: 201, torque_reading: 600 }],
  };
  const first = await driver.post('/save-torque', reading);
  const newest = async () => (await driver.get('/torque-reports?page=1&type=vehicle')).data.reports.data[0];
  expect(await newest()).toMatchObject({ id: first.data.id, has_child: 'N' });
  await driver.post('/save-torque', { ...reading, parent_id: first.data.id });
  expect(await newest()).toMatchObject({ id: first.data.id, has_child: 'Y' });

  const today = new Date().toLocaleDateString('sv-SE', { timeZone: 'Europe/London' });
  const hours = async () =>
    (await driver.get(`/driver-tracking-list?driver_id=5&from_date=${today}&to_date=${today}`)).data;
  expect(await hours()).toEqual([]);
  await driver.post('/driver-check-in', { driver_id: '5', lat: 53.8, lng: -1.5 });
  expect(await hours()).toMatchObject([{ check_out_time: null }]);
  await driver.post('/driver-check-out', { driver_id: '5', lat: 53.8, lng: -1.5 });
  expect((await hours())[0].check_out_time).toBeTruthy();
});

test('a new driver passes the gates once, and nobody reads without a valid token', async ({ standIn }) => {
  const newcomer = await signIn(standIn, 'newdriver');
  expect((await newcomer.get('/get-user-data')).user).toMatchObject({
    term_condition: 1,
    driver: { digital_signature_image_url: '' },
  });
  await newcomer.post('/update/driver/signature/13', { digital_signature_image: tyrePhoto });
  await newcomer.post('/v2/save-user-term-condition', { term_condition_id: 3 });
  const { user } = await newcomer.get('/get-user-data');
  expect(user.term_condition).toBe(0);
  expect((await fetch(user.driver.digital_signature_image_url)).status).toBe(200);

  expect(await newcomer.post('/logout', { device_id: 'phone' })).toMatchObject({ status: 'success' });
  expect(await newcomer.get('/get-user-data')).toEqual({ httpStatus: 401, message: 'Unauthenticated.' });
});

test('a case goes from the signature over two invitations to the decision, and each side hears of it', async ({
  standIn,
}) => {
  const tacho = standIn.world.infringements.find(({ driverId, decision }) => driverId === 11 && !decision)!;
  Object.assign(tacho, { isSigned: false, invitations: [] });
  const driver = await signIn(standIn, 'driver');
  const manager = await signIn(standIn, 'manager');
  const about = { tacho_report_download_id: tacho.id };
  const newest = async ({ get }: typeof driver) => (await get('/system_notifications?page=1&')).data[0];
  const letter = async () => (await driver.get('/get-user-data')).user.notification_letter;
  const answer = async (status: number) => {
    const body = { status, reason: 'On holiday', letter_id: (await letter()).id };
    return (await driver.post('/accept-reject-notification-letter', body)).status;
  };

  const { user } = await driver.get('/get-user-data');
  expect(user.infringements_letter).toMatchObject({ id: tacho.id, pushed_type: 'tacho' });
  await driver.post('/sign-infringement-letter', { id: String(tacho.id) });
  expect(await newest(manager)).toMatchObject({ type: 'infringements_signed', type_id: tacho.id });

  const hearing = { ...about, notification_date: '2030-01-3', notification_time: '10:00' };
  await manager.post('/save-notification-letter', hearing);
  expect((await manager.post('/issue-decision-letter', about)).msg_key).toBe('3');
  expect(await newest(driver)).toMatchObject({ type_id: (await letter()).id });
  await answer(0);
  expect(await letter()).not.toBeNull();
  await answer(2);
  expect(await letter()).toBeNull();

  expect(await manager.post('/issue-notification-letter', about)).toMatchObject({
    msg_key: '1',
    rejected_letter: { reason: 'On holiday', notification_date: '2030-01-03' },
  });
  await manager.post('/save-notification-letter', hearing);
  expect(await answer(2)).toBe(400);
  expect(await answer(1)).toBe(200);
  await manager.post('/driver-infringement-close', { id: tacho.id, stage: 5, decision_comment: '' });
  expect(await newest(driver)).toMatchObject({ type: 'decision_letter_received', type_id: tacho.id });
  const decided = await driver.get(`/infringements-list-details/${tacho.id}`);
  expect(decided).toMatchObject({ tm_status: 2, stage: 'Stage 3: Final Warning' });
  expect((await fetch(decided.decision_letter.document_url)).status).toBe(200);
});

test('the control refuses, drops and delays only what it was told to', async ({ standIn }) => {
  const driver = await signIn(standIn, 'driver');
  const { control } = standIn;
  control.addRule({ match: { method: 'GET', path: '/api/get-user-data' }, status: 503 });
  control.addRule({ match: { path: '/api/v2/*' }, drop: true });
  expect((await driver.get('/get-user-data')).httpStatus).toBe(503);
  expect((await driver.get('/get-user-data')).httpStatus).toBe(200);
  await expect(driver.get('/v2/vehicles?page=1&optimize=true')).rejects.toThrow();
  expect((await driver.get('/v2/vehicles?page=1&optimize=true')).httpStatus).toBe(200);
});

test('a vehicle on the road is reported where it has got to', async ({ standIn: { origin } }) => {
  const socket = io(origin);
  const position = () =>
    new Promise<{ latitude: number; company_name: string }>(resolve =>
      socket.once('pellund-online-vehicle-20118-YJ21 KLM', resolve),
    );
  const [first, second] = [await position(), await position()];
  socket.close();
  expect(first.company_name).toBe('Fairbeck Haulage');
  expect(second.latitude).not.toBe(first.latitude);
});

test('the live map moves and speaks to the app, and no other website gets anything', async ({
  page,
  standIn,
}) => {
  const tryFrom = async (site: string) => {
    await page.goto(site);
    return page.evaluate(async backEnd => {
      const hears = () =>
        new Promise(resolve => {
          window.addEventListener('message', ({ data }) => resolve(data), { once: true });
          setTimeout(resolve, 1000, 'nothing');
        });
      const record = await fetch(`${backEnd}/__control/received`).then(
        answer => answer.status,
        () => 'nothing',
      );
      const map = document.createElement('iframe');
      map.setAttribute('sandbox', 'allow-scripts');
      map.src = `${backEnd}/location-live-tracking-mobile/kheer/7/YJ21 KLM`;
      await new Promise(resolve => {
        map.onload = resolve;
        document.body.append(map);
      });
      map.contentWindow!.postMessage({ runScript: 'ReactNativeWebView.postMessage(document.title)' }, '*');
      return { record, map: await hears() };
    }, standIn.origin);
  };
  expect(await tryFrom(`${standIn.origin}/privacy-policy`)).toEqual({ record: 200, map: 'YJ21 KLM' });
  const map = page.frameLocator('iframe').locator('#map');
  const place = await map.getAttribute('style');
  await expect(map).not.toHaveAttribute('style', place!);

  const otherSite = fastify();
  otherSite.get('/', async (_, reply) => reply.type('text/html').send('A website'));
  const address = await otherSite.listen({ port: 0, host: '127.0.0.1' });
  expect(await tryFrom(address)).toEqual({ record: 'nothing', map: 'nothing' });
  await otherSite.close();
});

test('only who names this computer by its address is answered, also on sockets', async ({
  standIn: { origin },
}) => {
  /** `host` is the name in the browser's address bar, wherever that leads. */
  const ask = (path: string, host: string, headers: object) =>
    new Promise(resolve => {
      const asked = request(`${origin}${path}`, { headers: { ...headers, host } });
      asked.on('response', answer => resolve(answer.resume().statusCode));
      asked.on('upgrade', (_, socket) => resolve(socket.destroy() && 'open'));
      asked.on('error', () => resolve('closed'));
      asked.end();
    });
  const askAll = (host: string) =>
    Promise.all([
      ask('/reachable', host, {}),
      ask('/reachable', host, { origin: `http://${host}` }),
      ask('/socket.io/?EIO=4&transport=polling', host, { origin: 'null' }),
      ask('/ai/chatbot/1', host, {
        connection: 'Upgrade',
        upgrade: 'websocket',
        'sec-websocket-version': 13,
        'sec-websocket-key': 'AAAAAAAAAAAAAAAAAAAAAA==',
      }),
    ]);
  for (const host of ['localhost', 'localhost:4000', '192.168.0.7:4000', '[::1]:4000'])
    expect(await askAll(host), host).toEqual([200, 200, 200, 'open']);
  for (const host of ['site.test', 'site.test:4000', '127.0.0.1.site.test', 'localhost.site.test:4000'])
    expect(await askAll(host), host).toEqual([403, 403, 403, 'closed']);
});
