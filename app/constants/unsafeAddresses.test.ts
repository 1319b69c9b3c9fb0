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
