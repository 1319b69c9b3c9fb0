import type { AccountUser } from '@/records/account';
import type { InductionValues } from '@/records/induction';
import { formatDateToYMD } from '@/utils/dates';

import type { Comments, InductionFormField, Question } from '../forms/fields';

export type Answer = string | string[] | Date;
export type Answers = Record<string, Answer>;

export const isQuestion = (field: InductionFormField): field is Exclude<InductionFormField, Comments> =>
  field.type !== 'comments';

/** Answers that are already known, and "yes" for conditions that nobody may overlook. */
const known = (user: AccountUser | undefined): Answers => ({
  position: 'Driver',
  e_name: user?.full_name?.toUpperCase() ?? '',
  e_email: user?.email ?? '',
  e_nin: user?.driver?.national_insurance_number ?? '',
  h_is_suffered: 'yes',
  hsq_have_disabilities: 'yes',
});

export function firstAnswers(form: InductionFormField[], user: AccountUser | undefined): Answers {
  const answers = known(user);
  return Object.fromEntries(
    form.filter(isQuestion).map(({ name, type }) => [name, answers[name] ?? (type === 'checkbox' ? [] : '')]),
  );
}

const dependsOn = (field: InductionFormField, { name }: Question) =>
  'onlyAfter' in field && field.onlyAfter === name;

/** Changes an answer. After a "no", the ticks that belong to the "yes" are removed. */
export function withAnswer(form: InductionFormField[], answers: Answers, question: Question, answer: Answer) {
  const next = { ...answers, [question.name]: answer };
  if (answer === 'no')
    for (const field of form.filter(isQuestion)) if (dependsOn(field, question)) next[field.name] = [];
  return next;
}

/** The answers as they are sent, with days as "2025/3/5". */
export const toSend = (answers: Answers): InductionValues =>
  Object.fromEntries(
    Object.entries(answers).map(([name, answer]) => [
      name,
      answer instanceof Date ? formatDateToYMD(answer) : answer,
    ]),
  );
