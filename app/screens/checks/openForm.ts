import { createSelector } from '@reduxjs/toolkit';

import type { CheckQuestion } from '@/records/checks';
import { setLinkedFormId, setQuestionData } from '@/store/slices/vehicleCheckSlice';
import { store, type RootState } from '@/store/store';

import {
  type AnswerState,
  findFirstInvalidCard,
  getAnswerState,
  getAnswerStates,
  toCheckAnswer,
} from './answers';
import { callsForLinkedForm } from './questions';

/** The form whose questions are being answered. */
export const openForm = (state: RootState) => state.vehicleChecks.reportFormActiveData;

/** Whether the open form follows another one of the same check, which is submitted already. */
export const isLinkedForm = (state: RootState) => state.vehicleChecks.linkedFormIds.length > 0;

const noQuestions: CheckQuestion[] = [];

export const questionsOf = (state: RootState) => openForm(state).questions ?? noQuestions;

const storedAnswers = (state: RootState) => state.vehicleChecks.vehicleDefectReportFormData.questions;

const answersById = createSelector(
  [storedAnswers],
  (answers = []) => new Map(answers.map(answer => [String(answer.id), answer])),
);

/** An answer, which stays the same object until it changes: so a keystroke draws only its own card. */
export const storedAnswer = (state: RootState, { id }: CheckQuestion) => answersById(state).get(String(id));

/** Every question's answer, in the order of the form. */
export const answerStates = createSelector([openForm, storedAnswers], getAnswerStates);

/** Index of the first question, from `from` on, that keeps the report from being sent. */
export const firstOpen = (state: RootState, from = 0) =>
  findFirstInvalidCard(openForm(state), answerStates(state), from);

/** The answer to a question so far. */
export const answerTo = (state: RootState, question: CheckQuestion) =>
  getAnswerState(question, storedAnswer(state, question), openForm(state).na_questions);

/** Changes the answer to a question in the draft at once: nothing is lost if the screen closes. */
export function saveAnswer(question: CheckQuestion, change: Partial<AnswerState>): void {
  const answer = answerTo(store.getState(), question);
  store.dispatch(setQuestionData(toCheckAnswer(question, { ...answer, ...change })));
}

/** Notes the linked form that an answer calls for. It stays if the answer changes later. */
export function chooseLinkedForm(question: CheckQuestion, isOk: boolean): void {
  if (callsForLinkedForm(question, isOk)) store.dispatch(setLinkedFormId(question.linked_form ?? undefined));
}

/** Changes the answer, and removes the photo, which belongs to the old one. */
export function changeIsOkButton(question: CheckQuestion, isOk: boolean): void {
  chooseLinkedForm(question, isOk);
  saveAnswer(question, { isOk, isNA: null, photo: undefined });
}

export const changeIsNAButton = (question: CheckQuestion) => saveAnswer(question, { isOk: null, isNA: true });

export const updateDescription = (question: CheckQuestion, desc: string) => saveAnswer(question, { desc });
