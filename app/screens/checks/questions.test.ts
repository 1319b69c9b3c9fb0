import type { CheckForm, CheckQuestion } from '@/records/checks';

import { filterQuestionsByVehicleId, followUp } from './questions';

const question = (more: Partial<CheckQuestion> = {}): CheckQuestion => ({ id: 11, additional: 0, ...more });

test('asks a vehicle its own additional questions only, in the order of the form', () => {
  const questions = [
    question({ id: 1, additional: 1, vehicles: [7] }),
    question({ id: 2 }),
    question({ id: 3, additional: 1, vehicles: [8] }),
    question({ id: 4, additional: 1 }),
    question({ id: 5, additional: undefined }),
  ];
  const idsFor = (vehicleId: number | string) =>
    filterQuestionsByVehicleId({ questions }, vehicleId).map(({ id }) => id);
  expect(idsFor('7')).toEqual([1, 2]);
  expect(idsFor(8)).toEqual([2, 3]);
  expect(filterQuestionsByVehicleId({}, 7)).toEqual([]);
});

describe('after a submitted form', () => {
  const form = (id: number, questions = [question()]) => ({ id, questions }) as CheckForm;
  const forms = [form(1), form(2), form(3, [])];
  test.each([
    ['the check is over without a linked form', undefined, [], undefined],
    ['comes the linked one', '2', [1], forms[1]],
    ['comes the form itself, once more', 1, [], forms[0]],
    ['the check is over where the linked one is done', 2, ['2'], undefined],
    ['nothing can be asked in an empty one', 3, [], 'missing'],
    ['nothing can be asked in one of another vehicle', 9, [], 'missing'],
  ])('%s', (_, linkedFormId, linkedFormIds, expected) => {
    expect(followUp(linkedFormId, { linkedFormIds, reportFormsData: forms })).toBe(expected);
  });
});
