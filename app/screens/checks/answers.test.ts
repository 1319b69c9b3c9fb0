import type { CheckAnswer, CheckQuestion } from '@/records/checks';

import {
  findFirstInvalidCard,
  getAnswerState,
  getAnswerStates,
  getCardStatus,
  getPercentage,
  isAnswered,
  toCheckAnswer,
  type AnswerState,
} from './answers';

const question = (more: Partial<CheckQuestion> = {}): CheckQuestion => ({ id: 11, additional: 0, ...more });
const state = (more: Partial<AnswerState> = {}): AnswerState => ({
  isOk: null,
  isNA: null,
  desc: '',
  ...more,
});

test.each<[string, Partial<CheckAnswer> | undefined, boolean, Partial<AnswerState>, string, boolean]>([
  ['untouched', undefined, false, { isOk: null, isNA: null }, 'unanswered', false],
  ['untouched, but not applicable at first', undefined, true, { isOk: null, isNA: true }, 'na', true],
  ['copied bare from a linked form', {}, false, { isOk: null, isNA: null }, 'unanswered', false],
  ['copied bare, not applicable at first', {}, true, { isOk: null, isNA: true }, 'na', true],
  ['okay', { action: 'yes' }, false, { isOk: true, isNA: null }, 'ok', true],
  ['okay although not applicable at first', { action: 'yes' }, true, { isOk: true, isNA: false }, 'ok', true],
  [
    'a defect although not applicable at first',
    { action: 'no' },
    true,
    { isOk: false, isNA: false },
    'notok',
    true,
  ],
  ['not applicable', { action: 'n/a' }, false, { isOk: null, isNA: true }, 'na', true],
])('a question that is %s', (_, stored, isNaAtFirst, expected, status, counts) => {
  const answer = stored && { ...question(), ...stored };
  const found = getAnswerState(question(), answer, isNaAtFirst ? [11] : [12]);
  expect(found).toMatchObject(expected);
  expect(getCardStatus(found)).toBe(status);
  expect(isAnswered(found)).toBe(counts);
});

test.each([
  ['words alone', { description: 'Fog' }, 'unanswered'],
  ['a photo that was refused', { picture: '' }, 'unanswered'],
  ['a photo', { picture: 'AAAA' }, 'ok'],
])('where a photo is asked for, %s make it: %j, %s', (_, said, status) => {
  const asked = question({ image: 1 });
  expect(getCardStatus(getAnswerState(asked, { ...asked, action: 'yes', ...said }, undefined))).toBe(status);
});

test('finds a stored answer whose id came as a text', () => {
  const stored = [
    { ...question(), id: '11' as unknown as number, action: 'no', description: 'Cut' } as const,
  ];
  expect(getAnswerStates({ questions: [question()] }, stored)).toEqual([
    state({ isOk: false, desc: 'Cut', photo: undefined }),
  ]);
});

const photoOnly = question({ image: 1 });

test.each<[CheckQuestion, Partial<AnswerState>, string, string]>([
  [question(), { isOk: true, photo: 'AAAA' }, 'yes', 'data:image/jpeg;base64, AAAA'],
  [question(), { isOk: false, photo: 'data:image/jpeg;base64, AAAA' }, 'no', 'data:image/jpeg;base64, AAAA'],
  [question(), { isNA: true }, 'n/a', ''],
  [question(), { isOk: false, isNA: true }, 'no', ''],
  [question(), {}, 'no', ''],
  [photoOnly, { desc: 'Fog' }, 'yes', ''],
])('writes %j with %j as "%s"', (asked, said, action, picture) => {
  expect(toCheckAnswer(asked, state(said))).toEqual({
    ...asked,
    action,
    picture,
    description: said.desc ?? '',
  });
});

test.each<[CheckQuestion, Partial<AnswerState>, boolean]>([
  [question(), {}, false],
  [question(), { isOk: true }, true],
  [question({ show_tyre_measurements: 1 }), { isOk: true }, true],
  [question(), { isNA: true }, true],
  [question(), { isOk: false }, false],
  [question(), { isOk: false, desc: ' \n ' }, false],
  [question(), { isOk: false, desc: '  Cut in sidewall' }, true],
  [photoOnly, { isOk: true, desc: 'No light' }, false],
  [photoOnly, { photo: 'AAAA' }, true],
])('of %j, %j may go out: %s', (asked, said, mayGoOut) => {
  const form = { questions: [question({ id: 1 }), asked] };
  expect(findFirstInvalidCard(form, [state({ isOk: true }), state(said)])).toBe(mayGoOut ? undefined : 1);
});

test.each([
  [3, 1, 33],
  [3, 2, 67],
  [8, 1, 13],
  [0, 0, 0],
])('of %i questions %i make %i percent', (total, part, percent) => {
  expect(getPercentage(total, part)).toBe(percent);
});
