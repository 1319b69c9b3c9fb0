import { openPopup, showToast, toasts } from './toasts';

beforeEach(() => {
  jest.useFakeTimers();
  toasts.set([]);
});

const shown = () => toasts.get().map(({ id: _, ...message }) => message);

test.each([[undefined], [null], [''], [' \n ']])('the blank text %j shows nothing', text => {
  showToast(text);
  expect(shown()).toEqual([]);
});

test('a text is shown as it stands, for a while', () => {
  showToast('  Saved ');
  expect(shown()).toEqual([{ text: '  Saved ' }]);
  jest.runAllTimers();
  expect(shown()).toEqual([]);
});

test('pop-ups stack for six seconds; one raised again starts anew instead of standing there twice', () => {
  openPopup();
  openPopup({ title: 'Values Required', status: 'error' });
  jest.advanceTimersByTime(5000);
  openPopup();
  expect(shown()).toEqual([
    { title: 'Alert', description: '', status: 'info' },
    { title: 'Values Required', description: '', status: 'error' },
  ]);
  jest.advanceTimersByTime(1000);
  expect(shown()).toEqual([{ title: 'Alert', description: '', status: 'info' }]);
  jest.advanceTimersByTime(5000);
  expect(shown()).toEqual([]);
});
