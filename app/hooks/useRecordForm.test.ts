import { act, renderHook } from '@testing-library/react-native';

import { required, useRecordForm } from './useRecordForm';

type Trailer = { registration: string; make: string; year: string; mot?: string };

const openForm = () =>
  renderHook(() =>
    useRecordForm<Trailer>({ registration: '', make: '', year: '' }, [
      required('registration', 'Enter Registration Number'),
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
  expect([form.current.isChanged, form.current.broken.length]).toEqual([false, 1]);
  act(() => form.current.change({ registration: 'C1' }));
  expect([form.current.isChanged, form.current.broken.length]).toEqual([true, 0]);
  act(() => form.current.change({ registration: '' }));
  expect(form.current.isChanged).toBe(false);
});
