import { act, renderHook } from '@testing-library/react-native';

import { toasts } from '@/platform/toasts';

import { required, useRecordForm } from './useRecordForm';

jest.useFakeTimers();

type Trailer = { registration: string; make: string; year: string; mot?: string };

const openForm = () =>
  renderHook(() =>
    useRecordForm<Trailer>({ registration: '', make: '', year: '' }, [
      required('registration', 'Enter Registration Number'),
      required('year', 'Enter Year'),
    ]),
  ).result;

test('what a look-up found goes with the next one; what was typed stays', () => {
  const form = openForm();
  act(() => form.current.change({ make: 'Own', year: '2001' }));
  act(() => form.current.fill({ make: 'BETA', year: '', mot: '10/02/2025' }));
  expect(form.current.values).toMatchObject({ make: 'BETA', year: '2001', mot: '10/02/2025' });

  act(() => form.current.change({ make: 'GAMMA' }));
  act(() => form.current.fill({}));
  expect(form.current.values).toMatchObject({ make: 'GAMMA', year: '2001', mot: undefined });
});

test('a field that was put back counts as unchanged', () => {
  const form = openForm();
  expect(form.current.isChanged).toBe(false);
  act(() => form.current.change({ registration: 'C1' }));
  expect(form.current.isChanged).toBe(true);
  act(() => form.current.change({ registration: '' }));
  expect(form.current.isChanged).toBe(false);
});

test('a form is ready once its rules hold; until then it says the first that doesn’t, or each', () => {
  const form = openForm();
  const said = () => toasts.get().map(toast => 'text' in toast && toast.text);
  expect([form.current.check(), ...said()]).toEqual([false, 'Enter Registration Number']);
  expect([form.current.check({ tellsEach: true }), ...said()]).toEqual([
    false,
    'Enter Registration Number\n\nEnter Year',
  ]);
  act(() => form.current.change({ registration: 'C1' }));
  expect([form.current.check(), ...said()]).toEqual([false, 'Enter Year']);
  act(() => form.current.change({ year: '2001' }));
  expect(form.current.check()).toBe(true);
});

test('refused changes are there again, but for what somebody has saved since', () => {
  const open = (stored: Trailer) => renderHook(() => useRecordForm(stored, [], 'changes of trailer 1'));
  const stored = { registration: 'C1', make: 'ALPHA', year: '2001' };
  const { result, unmount } = open(stored);
  act(() => result.current.change({ make: 'BETA', year: '2002' }));
  unmount();
  result.current.keep();
  const next = open({ ...stored, registration: 'C2', make: 'GAMMA' }).result;
  expect(next.current.values).toEqual({ registration: 'C2', make: 'GAMMA', year: '2002' });
});

test.each(['BETA', ''])('a look-up that runs again leaves what was mended after it: "%s"', make => {
  const open = () =>
    renderHook(() => useRecordForm<Trailer>({ registration: '', make: '', year: '' }, [], 'new trailer'));
  const found = { make: 'ALPHA', year: '2001' };
  const { result, unmount } = open();
  act(() => result.current.change({ registration: 'C1' }));
  act(() => result.current.fill(found));
  act(() => result.current.change({ make }));
  unmount();
  result.current.keep();

  const next = open().result;
  act(() => next.current.fill(found));
  expect(next.current.values).toEqual({ registration: 'C1', make, year: '2001' });
  act(() => next.current.fill({ make: 'GAMMA' }));
  expect(next.current.values).toEqual({ registration: 'C1', make: 'GAMMA', year: '' });
});
