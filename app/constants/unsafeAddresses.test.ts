import { unsafeAddresses } from './unsafeAddresses';

const standIn = 'http://127.0.0.1:4000';
const real = 'https://fleet.example.test';

test.each([
  ['the stand-in', { server: standIn, livechat: standIn }, []],
  ['a stand-in of the same network', { server: 'http://192.168.0.7:4000', placeSearch: standIn }, []],
  ['a real back end', { server: real, livechat: real, mapTiles: '', videoServerHost: 'video.test' }, []],
  [
    'a real back end with forgotten addresses',
    { server: real, livechat: standIn, placeSearch: `${standIn}/places`, videoServerHost: '127.0.0.1:4000' },
    ['livechat', 'placeSearch', 'videoServerHost'],
  ],
  ['a real API alone', { server: standIn, serverUrl: `${real}/api` }, ['server']],
  ['a real back end with a plain one', { server: real, mediaUrl: 'http://files.test' }, ['mediaUrl']],
])('a build for %s', (_, settings, unsafe) => {
  expect(unsafeAddresses(settings)).toEqual(unsafe);
});

const { env } = process;
afterEach(() => {
  process.env = env;
});

const plain = 'http://fleet.test';
test.each<[string, Record<string, string>, boolean]>([
  ['nothing is set', {}, true],
  ['all is real', { BACKEND: 'HTTPS://fleet.test' }, true],
  ['one address beside a real back end is mistyped', { BACKEND: real, SERVER: plain }, false],
  ['all but the first are', { BACKEND: real, SERVER: plain, SOCIAL_SERVER: plain }, false],
  ['the first is, beside a real network', { BACKEND: plain, SOCIAL_SERVER: real }, false],
])('whether it is built where %s', (_, settings, isBuilt) => {
  const set = Object.entries(settings).map(([name, value]) => [`EXPO_PUBLIC_${name}`, value]);
  process.env = { ...env, ...Object.fromEntries(set) };
  jest.isolateModules(() => {
    const { appConstants } = require('./appConstants') as typeof import('./appConstants');
    expect(unsafeAddresses(appConstants).length === 0).toBe(isBuilt);
  });
});
