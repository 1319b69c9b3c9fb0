import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';

import type { CheckForm } from '@/records/checks';
import { apiInstance } from '@/services/api/apiInstance';
import { fakeNetwork, type FakeAnswer } from '@/services/testing/fakeNetwork';
import { setReportFormsData, setSelectedVehicleNumber, setVehicleId } from '@/store/slices/vehicleCheckSlice';
import { store } from '@/store/store';

import { useCheckForms } from './useCheckForms';

const network = fakeNetwork(apiInstance);
const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;

const form = (id: number) => ({ id, name: `Form ${id}` }) as CheckForm;
const choose = (id: number, plate: string) =>
  act(() => {
    store.dispatch(setVehicleId(id));
    store.dispatch(setSelectedVehicleNumber(plate));
  });

test('a van borrows the last lorry’s forms until its own come, and has them from then on', async () => {
  choose(1, 'LORRY');
  store.dispatch(setReportFormsData([form(5)]));
  choose(2, 'VAN');
  let give!: (answer: FakeAnswer) => void;
  network.answer = () => new Promise(resolve => (give = resolve));

  const open = () => renderHook(() => useCheckForms(2), { wrapper }).result;
  const shown = open();
  expect(shown.current).toMatchObject({ lender: 'LORRY', forms: { rows: [form(5)] } });
  await act(async () => {});
  await act(async () => give({ body: { data: { forms: [form(6)] } } }));
  expect(shown.current).toMatchObject({ lender: undefined, forms: { rows: [form(6)] } });

  choose(1, 'LORRY');
  expect(store.getState().vehicleChecks.reportFormsData).toEqual([form(5)]);
  choose(2, 'VAN');
  expect(open().current).toMatchObject({ lender: undefined, forms: { rows: [form(6)] } });
});

test('a form that the office has replaced goes, unless the answer tells of no forms at all', async () => {
  choose(3, 'TRUCK');
  store.dispatch(setReportFormsData([form(1), form(2)]));
  const shown = renderHook(() => useCheckForms(3), { wrapper }).result;
  const answer = async (data: object) => {
    network.answer = () => ({ body: { data } });
    await act(async () => shown.current.forms.reload());
  };
  await answer({});
  expect(shown.current).toMatchObject({ forms: { rows: [form(1), form(2)] }, gone: 0 });
  await answer({ forms: [form(9), form(2)] });
  expect(shown.current).toMatchObject({ forms: { rows: [form(2), form(9)] }, gone: 1 });
});
