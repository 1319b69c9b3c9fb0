import * as toolkit from '@reduxjs/toolkit';
import * as axios from 'axios';

import type { FormParts } from '@/utils/formParts';

import { memoryStorage } from '../../../jest.storage';
import { account } from '../testing/accounts';
import { fakeNetwork, type FakeAnswer, type SentRequest } from '../testing/fakeNetwork';

jest.mock('@/platform/location', () => ({}));
jest.mock('@/platform/appWindow', () => ({ isAppActive: () => true }));
jest.mock('expo-file-system', () => ({}));

type App = typeof import('@/store/store') &
  typeof import('@/store/accounts') &
  typeof import('@/store/slices/networkSlice') &
  typeof import('./submit') &
  typeof import('./replay');

/** Each defect is of a vehicle of its own: only reports of one and the same are twins. */
type Report = { driver: number; defect: number };
type FiledReport = Report & { hasPhoto: boolean; at: number };

const second = 1000;
const minute = 60 * second;
const never = new Promise<never>(() => undefined);
const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));

const vehicle = 'AB12 CDE';
const textOn = (defect: number) => `Lamp ${defect}\nbroken`;

const answers = {
  accepted: { body: { status: 200 } },
  refused: { status: 422, body: { message: 'Too low' } },
  broken: { status: 500, body: {} },
  'signed out': { status: 401, body: {} },
  lost: 'lost answer',
  'cut off': 'no answer',
} satisfies Record<string, FakeAnswer>;
const fates = ['lost', 'lost', 'lost', ...Object.keys(answers)] as (keyof typeof answers)[];
/** Between two events. */
const pauses = [second / 2, second, 2 * second, 4 * second, 15 * second, 3 * minute, 11 * minute];
const rooms = ['photos', 'words', 'nothing'] as const;

/** A day of two drivers, their phone and its back end. All of it follows from the seed. */
async function play(seed: number): Promise<void> {
  const largest = 2147483647;
  let last = seed * 1000;
  const below = (count: number) => Math.floor(((last = (last * 48271) % largest) / largest) * count);
  const oneOf = <T>(options: readonly T[]) => options[below(options.length)];

  /** A full phone can note neither what it has sent nor what is alike. */
  const canFill = seed % 3 === 0;
  const history: string[] = [];
  const tell = (event: string) => history.push(`${new Date().toISOString().slice(11, 19)} ${event}`);
  const world = { isRough: true, hasSignal: true, breaks: 0, room: 'photos' as (typeof rooms)[number] };
  const filed: FiledReport[] = [];
  const files = new Set<string>();

  async function answer({ line, body, headers }: SentRequest): Promise<FakeAnswer> {
    const driver = Number(String(headers.Authorization).split('-')[1]);
    const id = Number(/\d+$/.exec(line)?.[0]);
    const { breaks } = world;
    await pause(oneOf([second / 5, second]));
    if (world.breaks > breaks || !world.hasSignal) return 'no answer';
    if (line.startsWith('GET /instant-defect-detail')) {
      const { defect, hasPhoto, at } = filed[id];
      const line = { question: 'Lights', answer: textOn(defect).replace('\n', '\r\n') };
      const questions = [{ ...line, defect_question_picture: hasPhoto && 'lamp.jpg' }];
      return { body: { created_at: new Date(at), vehicle: { vehicle_number: vehicle }, questions } };
    }
    if (line.startsWith('GET')) {
      const isListed = (report: FiledReport) =>
        report.driver === driver && report.defect === id && report.at <= Date.now();
      return { body: { data: filed.flatMap((report, i) => (isListed(report) ? { id: i } : [])).reverse() } };
    }

    const { vehicle_id, 'image[0]': photo } = Object.fromEntries(body as [string, string][]);
    // An iPhone never ends a request whose file is missing.
    if (photo && !files.has(photo)) return never;
    const fate = world.isRough && below(4) ? oneOf(fates) : 'accepted';
    tell(`  the post of ${vehicle_id} is ${fate}`);
    const at = Date.now() + (fate === 'lost' ? oneOf([0, 10 * second]) : 0);
    if (fate === 'accepted' || fate === 'lost')
      filed.push({ driver, defect: Number(vehicle_id), hasPhoto: Boolean(photo), at });
    await pause(oneOf([second, second, 40 * second]));
    return world.breaks > breaks ? 'lost answer' : answers[fate];
  }

  const keptFiles = {
    async keep(uri: string) {
      if (uri.startsWith('kept:')) return uri;
      if (world.room !== 'photos') throw new Error('No room.');
      files.add(`kept:${uri}`);
      return `kept:${uri}`;
    },
    locate: (uri: string) => uri,
    isThere: async (uri: string) => files.has(uri),
    remove: async (uri: string) => void (uri.startsWith('kept:') && files.delete(uri)),
  };
  const device = { keyValueStorage: memoryStorage(), secureStorage: memoryStorage(), keptFiles };
  const write = device.keyValueStorage.setItem.getMockImplementation()!;
  device.keyValueStorage.setItem.mockImplementation(async (...item) => {
    if (world.room === 'nothing') throw new Error('No room.');
    return write(...item);
  });

  /** Starts the app over what the last one has left on the device: that one ends in the midst of whatever it does. */
  async function startApp(): Promise<App> {
    const now = Date.now();
    jest.clearAllTimers();
    jest.setSystemTime(now);
    let app!: App;
    jest.isolateModules(() => {
      // These packages hold no state of the app, and take long to load.
      jest.doMock('axios', () => axios);
      jest.doMock('@reduxjs/toolkit', () => toolkit);
      for (const [name, facility] of Object.entries(device))
        jest.doMock(`@/platform/${name}`, () => ({ [name]: facility }));
      jest.doMock('@/platform/reachability', () => ({ isReachable: async () => world.hasSignal }));
      fakeNetwork(require('../api/apiInstance').apiInstance).answer = answer;
      app = {
        ...require('@/store/store'),
        ...require('@/store/accounts'),
        ...require('@/store/slices/networkSlice'),
        ...require('./submit'),
        ...require('./replay'),
      };
    });
    await app.persistor.restored;
    return app;
  }
  let app = await startApp();

  function setSignal(hasSignal: boolean) {
    if (!hasSignal) world.breaks++;
    world.hasSignal = hasSignal;
    app.store.dispatch(app.connectionChange(hasSignal));
    if (hasSignal) void app.replayQueue({ hasNewConnection: true });
  }
  function signIn(driver: number) {
    app.addAccount(account(driver));
    app.switchAccount(account(driver));
    void app.replayQueue();
    return driver;
  }

  const made: Report[] = [];
  const submitted: Report[] = [];
  async function report() {
    const driver = Number(app.store.getState().auth.activeUserData.user?.id ?? signIn(1));
    const defect = canFill || below(2) ? made.length + 1 : (made.at(-1)?.defect ?? 1);
    const data: FormParts = [
      ['vehicle_id', String(defect)],
      ['question[0]', 'Lights'],
      ['answer[0]', textOn(defect)],
    ];
    if (defect % 2) {
      const uri = `file:///cache/${made.length}.jpg`;
      files.add(uri);
      data.push(['image[0]', { uri, name: 'lamp.jpg', type: 'image/jpeg' }]);
    }
    made.push({ driver, defect });
    tell(`driver ${driver} reports ${defect}`);
    const { outcome } = await app.submit({ url: '/instant-save-report', vehicle, data });
    tell(`  ${defect} is ${outcome}`);
    if (outcome !== 'refused') submitted.push({ driver, defect });
  }

  const events = [
    () => void report(),
    () => void report(),
    function comeOrGo() {
      setSignal(!world.hasSignal);
      tell(`the signal ${world.hasSignal ? 'comes' : 'goes'}`);
    },
    function breakOff() {
      setSignal(false);
      setSignal(true);
      tell('the signal breaks off for a moment');
    },
    () => tell(`driver ${signIn(1 + below(2))} takes the phone`),
    async function restart() {
      tell('the app starts anew');
      // Phones clear their cache away.
      for (const uri of files) if (uri.startsWith('file:')) files.delete(uri);
      app = await startApp();
      setSignal(world.hasSignal);
    },
    function fill() {
      if (!canFill) return;
      world.room = oneOf(rooms);
      tell(`the phone has room for ${world.room}`);
    },
  ];
  for (let step = 0; step < 40; step++) {
    await oneOf(events)();
    await jest.advanceTimersByTimeAsync(oneOf(pauses));
  }
  // In the end, signal, back end and phone are well again, and all that waits has time to arrive.
  Object.assign(world, { isRough: false, room: 'photos' });
  for (const driver of [1, 2, 1, 2]) {
    signIn(driver);
    setSignal(true);
    await jest.advanceTimersByTimeAsync(20 * minute);
  }

  const wrong = made.flatMap(({ driver, defect }) => {
    const countIn = (reports: Report[]) =>
      reports.filter(one => one.driver === driver && one.defect === defect).length;
    const copies = countIn(filed);
    if (copies < countIn(submitted)) return `${defect} is lost`;
    return copies > 1 && countIn(made) === 1 && !canFill ? `${defect} arrived ${copies} times` : [];
  });
  if (wrong.length) throw new Error([`Seed ${seed}:`, ...history, ...wrong].join('\n'));
}

test('what was called submitted arrives, once where that can be told, whatever happens on the way', async () => {
  jest.useFakeTimers({
    now: Date.parse('2025-03-05'),
    doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'],
  });
  for (const level of ['warn', 'error'] as const) jest.spyOn(console, level).mockImplementation();
  for (let seed = 1; seed <= 40; seed++) await play(seed);
  // Room for a machine that does other things too.
}, 180_000);
