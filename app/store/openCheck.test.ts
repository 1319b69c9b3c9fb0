import { account } from '@/services/testing/accounts';

import { switchAccount } from './accounts';
import { hasOpenDefects, isCheckOpen, isCheckTooOld, takeUpOwnCheck, workToReopen } from './openCheck';
import { setActiveUserData } from './slices/authSlice';
import {
  setChosenVehicle,
  setDescribedDefect,
  setFormId,
  setInstantDDROdoData,
  setQuestionData,
  setReportFormCompletedStatus,
  setSelectedVehicleNumber,
  setSubmittedForm,
  setVehicleDefectInitialData,
  setVehicleId,
} from './slices/vehicleCheckSlice';
import { elapsedSeconds, resumeTimer, startTimer } from './slices/vehicleChecksTimerSlice';
import { store } from './store';

const check = () => store.getState().vehicleChecks;
const minute = 60_000;

const become = (userId: number) => {
  switchAccount(account(userId));
  takeUpOwnCheck();
};

beforeEach(() => jest.useFakeTimers({ now: 0 }));

test('an open check is nobody else’s, and is whole again when its driver is back', () => {
  store.dispatch(setActiveUserData(account(1)));
  store.dispatch(setVehicleId(7));
  store.dispatch(setSelectedVehicleNumber('YJ21 KLM'));
  store.dispatch(setChosenVehicle({ vehicle: { id: 7, vehicle_number: 'YJ21 KLM' }, userId: 1 }));
  store.dispatch(setReportFormCompletedStatus(false));
  store.dispatch(startTimer({ vehicleCheckType: 'Lorry', formId: 5 }));
  store.dispatch(setQuestionData({ id: 11, action: 'no', description: 'Cut' }));

  jest.advanceTimersByTime(minute);
  become(2);
  expect(isCheckOpen()).toBe(false);
  expect(JSON.stringify(check())).not.toMatch(/Cut|YJ21/);
  expect([1, 2].map(id => workToReopen(id).check)).toEqual([true, false]);

  jest.advanceTimersByTime(30 * minute);
  become(1);
  expect(isCheckOpen()).toBe(true);
  expect(check()).toMatchObject({
    selectedVehicleNumber: 'YJ21 KLM',
    vehicleDefectReportFormData: { vehicle_id: 7, questions: [{ id: 11, description: 'Cut' }] },
  });
  store.dispatch(resumeTimer());
  expect(elapsedSeconds(store.getState().vehicleChecksTimer)).toBe(60);
  expect(store.getState().unfinished[1]?.check).toBeUndefined();

  jest.advanceTimersByTime(11 * 60 * minute);
  expect([isCheckTooOld(), workToReopen(1).check]).toEqual([false, true]);
  jest.advanceTimersByTime(60 * minute);
  expect([isCheckTooOld(), workToReopen(1).check]).toEqual([true, false]);
});

test('so is an instant report, with the defect that is being described', () => {
  store.dispatch(setActiveUserData(account(1)));
  store.dispatch(setVehicleDefectInitialData());
  store.dispatch(setSelectedVehicleNumber('YJ21 KLM'));
  store.dispatch(setChosenVehicle({ vehicle: { id: 7, vehicle_number: 'YJ21 KLM' }, userId: 1 }));
  const begun = {
    instantDDR: { vehicle_id: 7, questions: [{ question: 'Horn', answer: 'Silent' }] },
    describedDefect: { index: 1, defect: { question: '', answer: 'Torn' } },
  };
  store.dispatch(setInstantDDROdoData(begun.instantDDR));
  store.dispatch(setDescribedDefect(begun.describedDefect));

  become(2);
  expect(hasOpenDefects()).toBe(false);
  expect(JSON.stringify(check())).not.toMatch(/Silent|Torn|YJ21/);
  become(1);
  expect(check()).toMatchObject({ ...begun, selectedVehicleNumber: 'YJ21 KLM' });
});

test('a start without the driver’s token hides the check from whoever is active then', () => {
  store.dispatch(setChosenVehicle({ vehicle: { id: 7, vehicle_number: 'YJ21 KLM' }, userId: 1 }));
  store.dispatch(setReportFormCompletedStatus(false));
  store.dispatch(setActiveUserData(account(2)));
  takeUpOwnCheck();
  expect(isCheckOpen()).toBe(false);
  become(1);
  expect(isCheckOpen()).toBe(true);
});

test('a form whose report rests in the queue is done, for a restart and for the next driver', () => {
  const begin = () => {
    store.dispatch(setActiveUserData(account(1)));
    store.dispatch(setVehicleDefectInitialData());
    store.dispatch(setVehicleId(7));
    store.dispatch(setFormId(5));
    store.dispatch(setReportFormCompletedStatus(false));
    store.dispatch(setQuestionData({ id: 11, action: 'yes' }));
  };
  begin();
  store.dispatch(setSubmittedForm({}));
  expect(workToReopen(1).check).toBe(false);
  takeUpOwnCheck();
  expect(isCheckOpen()).toBe(false);

  begin();
  const linkedForm = { id: 6, client_id: 1, name: 'Trailer', questions: [{ id: 21 }] };
  store.dispatch(setSubmittedForm({ next: linkedForm }));
  become(2);
  expect(isCheckOpen()).toBe(false);
  become(1);
  expect(isCheckOpen()).toBe(true);
  expect(check()).toMatchObject({
    submittedForm: undefined,
    linkedFormIds: [5],
    reportFormActiveData: { name: 'Trailer' },
    vehicleDefectReportFormData: { vehicle_id: 7, form_id: 6, questions: [{ id: 21 }] },
  });
});
