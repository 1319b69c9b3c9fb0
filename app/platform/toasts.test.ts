import { openPopup, toasting, toasts } from './toasts';

beforeEach(() => {
  jest.useFakeTimers();
  toasts.set([]);
});

const shown = () => toasts.get().map(({ id: _, ...message }) => message);

test.each([[undefined], [null], [''], [' \n ']])('the blank text %j shows nothing', text => {
  toasting.showToast(text);
  expect(shown()).toEqual([]);
});

test('a text is shown as it stands, for a while', () => {
  toasting.showToast('  Saved ');
  expect(shown()).toEqual([{ text: '  Saved ' }]);
  jest.runAllTimers();
  expect(shown()).toEqual([]);
});

test('a new message takes the place of the last, and has its whole time', () => {
  openPopup();
  jest.advanceTimersByTime(5000);
  openPopup({ title: 'Values Required', status: 'error' });
  expect(shown()).toEqual([{ title: 'Values Required', description: '', status: 'error' }]);
  jest.advanceTimersByTime(5999);
  expect(shown()).toHaveLength(1);
  jest.advanceTimersByTime(1);
  expect(shown()).toEqual([]);
});

test('what is long stays until it can be read', () => {
  openPopup({ description: Array.from({ length: 9 }, (_, i) => `YJ2${i} KLM\nReady for a download`) });
  jest.advanceTimersByTime(12_000);
  expect(shown()).toHaveLength(1);
  jest.runAllTimers();
  expect(shown()).toEqual([]);
});
