import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { Provider } from 'react-redux';

import { useOwnRoute } from '@/hooks/useOwnRoute';
import { showAlert } from '@/platform/dialogs';
import type { FleetMapProps } from '@/platform/FleetMap';
import { ttxVideo } from '@/platform/TTXVideo';
import { VideoPlayer } from '@/platform/VideoPlayer';
import { store } from '@/store/store';

import { FullScreenVideoStream } from './FullScreenVideoStream';
import { VideoListingForMonitor } from './VideoListingForMonitor';
import { VideoMapAndStatusForVehicle } from './VideoMapAndStatusForVehicle';
import { VideoPlayerScreen } from './VideoPlayerScreen';
import { sourcesOf } from './VideoPlayerScreen/sources';

jest.mock('@/constants/appConstants', () => ({
  appConstants: {
    ...jest.requireActual('@/constants/appConstants').appConstants,
    server: 'https://fleet.test',
    videoServerHost: 'video.test',
    videoStreamHost: 'stream.test',
    videoPlayerPath: '/player.html',
    videoServerAccount: 'a&b',
    videoServerPassword: '"c"',
  },
}));
jest.mock('@/platform/WebPage', () => ({ WebPage: 'WebPage' }));
jest.mock('@/platform/VideoPlayer', () => ({ VideoPlayer: jest.fn(() => null) }));
jest.mock('@/platform/TTXVideo', () => ({
  TTXVideoView: () => null,
  ttxVideo: { initializeSDK: jest.fn(), startVideo: jest.fn(), stopLiveVideo: jest.fn(async () => {}) },
}));
jest.mock('@/platform/dialogs', () => ({ showAlert: jest.fn() }));
const mockAnimate = jest.fn();
let mockReady: FleetMapProps['onReady'];
jest.mock('@/platform/FleetMap', () => ({
  FleetMap({ ref, onReady }: FleetMapProps) {
    jest.requireActual('react').useImperativeHandle(ref, () => ({ animateToRegion: mockAnimate }));
    mockReady = onReady;
    return null;
  },
}));
jest.mock('@/hooks/useOwnRoute', () => ({ useOwnRoute: jest.fn() }));

const ownRoute = { isFocused: () => true, close: jest.fn(), replace: jest.fn() };
jest.mocked(useOwnRoute).mockReturnValue(ownRoute);

const asked: {
  action: string;
  vehicle: string | null;
  answer: (body: unknown, status?: number) => Promise<void>;
}[] = [];
jest.spyOn(globalThis, 'fetch').mockImplementation(
  address =>
    new Promise(resolve => {
      const { pathname, searchParams } = new URL(String(address));
      asked.push({
        action: pathname.replace(/.*_(\w+)\.action/, '$1'),
        vehicle: searchParams.get('vehiIdno'),
        answer: (body, status = 200) =>
          act(async () => resolve(new Response(JSON.stringify(body), { status }))),
      });
    }),
);
const answerTo = (action: string) => asked.find(request => request.action === action)!.answer;

beforeEach(() => {
  asked.length = 0;
  jest.mocked(showAlert).mockClear();
  ownRoute.close.mockClear();
});

// Answers every request, since Jest would wait for open ones.
afterEach(async () => {
  for (const { answer } of asked) await answer({});
});

const listing = <VideoListingForMonitor route={{ params: { dId: 4100, vNo: 'YJ21 KLM' } }} />;

async function openListing(onlines: unknown[]) {
  const { unmount } = render(listing);
  await answerTo('login')({ jsession: 's' });
  expect(asked.slice(1).map(({ action, vehicle }) => [action, vehicle])).toEqual([
    ['getDeviceByVehicle', 'YJ21 KLM'],
    ['getDeviceOlStatus', 'YJ21 KLM'],
  ]);
  await answerTo('getDeviceByVehicle')({ devices: [{ channel: { front: {}, cab: {} } }] });
  return { unmount, tellOnline: () => answerTo('getDeviceOlStatus')({ onlines }) };
}

test('cameras of a device that is offline are shown all the same', async () => {
  const { tellOnline } = await openListing([]);
  await tellOnline();
  expect(jest.mocked(showAlert).mock.calls).toEqual([['Vehicle Device Is Not Online']]);
  expect(screen.getAllByLabelText(/^Channel/)).toHaveLength(2);
});

test('who has left hears nothing of a late answer', async () => {
  const { unmount, tellOnline } = await openListing([]);
  unmount();
  await tellOnline();
  const { unmount: leave } = render(listing);
  leave();
  await asked.at(-1)!.answer({}, 500);
  expect([jest.mocked(showAlert), ownRoute.close].flatMap(({ mock }) => mock.calls)).toEqual([]);
});

test('a login that fails leads back and says so', async () => {
  render(listing);
  await answerTo('login')({ message: 'no' }, 500);
  expect(showAlert).toHaveBeenCalledWith('Failed', 'Please try again later!');
  expect(ownRoute.close).toHaveBeenCalledTimes(1);
});

test('a map that opens after the position came still moves there', async () => {
  render(
    <Provider store={store}>
      <VideoMapAndStatusForVehicle route={{ params: { vNo: 'YJ21 KLM' } }} />
    </Provider>,
  );
  await answerTo('login')({ jsession: 's' });
  await answerTo('getDeviceStatus')({ status: [{ mlat: '53.9', mlng: -1.2 }] });
  expect(mockAnimate).not.toHaveBeenCalled();
  act(() => mockReady?.());
  expect(mockAnimate).toHaveBeenCalledWith(
    { latitude: 53.9, longitude: -1.2, latitudeDelta: 1.005, longitudeDelta: 1.005 },
    2000,
  );
});

test('each platform has its order of sources, with everything encoded', () => {
  const urls = () => sourcesOf({ jsession: 's&1', deviceId: '4/1', index: 2 }).map(({ url }) => url);
  const web =
    'https://video.test/player.html?lang=en&devIdno=4%2F1&account=a%26b&password=%22c%22&channel=1&chns=2';
  const hls = 'http://stream.test:6604/hls/1_4%2F1_2_0.m3u8?jsession=s%261';
  const rtmp = (host: string) =>
    `rtmp://${host}:6604/3/3?AVType=1&jsession=s%261&DevIDNO=4%2F1&Channel=2&Stream=1`;
  expect(urls()).toEqual([hls, rtmp('video.test'), web]);
  const platform = jest.replaceProperty(Platform, 'OS', 'android');
  expect(urls()).toEqual([web, hls, rtmp('stream.test')]);
  platform.restore();
});

test('a stream that fails gives way once, and what was chosen meanwhile stays', () => {
  render(<VideoPlayerScreen route={{ params: { jId: 's', dId: 4100, index: 0 } }} />);
  const failHls = jest.mocked(VideoPlayer).mock.lastCall![0].onError!;
  act(failHls);
  act(failHls);
  expect(jest.mocked(VideoPlayer).mock.lastCall![0].uri).toMatch(/^rtmp:/);
  const failRtmp = jest.mocked(VideoPlayer).mock.lastCall![0].onError!;
  fireEvent.press(screen.getByText('Stream 1'));
  act(failRtmp);
  expect(jest.mocked(VideoPlayer).mock.lastCall![0].uri).toMatch(/m3u8/);
});

test('a camera whose screen was left doesn’t start behind the next one', async () => {
  let initialized = () => {};
  jest
    .mocked(ttxVideo!.initializeSDK)
    .mockImplementation(() => new Promise(resolve => (initialized = resolve)));
  const { unmount } = render(
    <FullScreenVideoStream route={{ params: { deviceId: 4100, jSession: 's', channel: 0 } }} />,
  );
  fireEvent.press(screen.getByLabelText('Start'));
  unmount();
  await act(async () => initialized());
  expect(ttxVideo!.stopLiveVideo).toHaveBeenCalledTimes(1);
  expect(ttxVideo!.startVideo).not.toHaveBeenCalled();
});
