import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { followAppState, isAppActive } from './appWindow';
import { WebPage } from './WebPage';

jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
jest.mock('./appWindow', () => ({ isAppActive: jest.fn(), followAppState: jest.fn(() => jest.fn()) }));

const live = 'https://fleet.example.test/live/7';

test.each([
  { page: { address: live }, to: 'https://fleet.example.test/history/7', stays: true },
  { page: { address: live }, to: 'https://other.example.test/', stays: false, isOpened: true },
  {
    page: { address: live },
    to: 'https://fleet.example.test@other.example.test/',
    stays: false,
    isOpened: true,
  },
  { page: { address: live }, to: 'tel:01134960000', stays: false, isOpened: true },
  { page: { address: live }, to: 'otherapp://pay', stays: false },
  { page: { address: live }, to: 'https://tiles.example.test/', isTopFrame: false, stays: true },
  { page: { html: '<p>Chart</p>' }, to: 'about:blank', stays: true },
  { page: { html: '<p>Chart</p>' }, to: 'https://other.example.test/', stays: false, isOpened: true },
  { page: { html: '<p>Chart</p>' }, to: 'file:///data/state', stays: false },
])('a link from $page to $to', ({ page, to, isTopFrame = true, stays, isOpened = false }) => {
  const open = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(true);
  render(<WebPage label="Page" {...page} />);
  const view = screen.getByLabelText('Page');
  expect(fireEvent(view, 'shouldStartLoadWithRequest', { url: to, isTopFrame })).toBe(stays);
  expect(open.mock.calls).toEqual(isOpened ? [[to]] : []);
});

test.each(['renderProcessGone', 'contentProcessDidTerminate'])(
  'a page that the phone has ended (%s) is loaded anew once the user is back',
  event => {
    jest.mocked(isAppActive).mockReturnValue(false);
    render(<WebPage label="Sign" html="<canvas>" />);
    const ended = screen.getByLabelText('Sign');

    fireEvent(ended, event);
    expect(screen.getByLabelText('Sign')).toBe(ended);
    act(() => jest.mocked(followAppState).mock.lastCall![0]('active'));
    expect(screen.getByLabelText('Sign')).not.toBe(ended);
  },
);
