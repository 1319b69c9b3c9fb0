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

/** It follows on a form of the same check that is submitted already. */
export const isLinkedForm = (state: RootState) => state.vehicleChecks.linkedFormIds.length > 0;

const noQuestions: CheckQuestion[] = [];

export const questionsOf = (state: RootState) => openForm(state).questions ?? noQuestions;

const storedAnswers = (state: RootState) => state.vehicleChecks.vehicleDefectReportFormData.questions;

const answersById = createSelector(
  [storedAnswers],
  (answers = []) => new Map(answers.map(answer => [String(answer.id), answer])),
);

/** The same record until this very answer changes, so that a card is drawn anew for its own answer only. */
export const storedAnswer = (state: RootState, { id }: CheckQuestion) => answersById(state).get(String(id));

/** Every question's answer, in the order of the form. */
export const answerStates = createSelector([openForm, storedAnswers], getAnswerStates);

/** Index of the first question, from a given one on, that the report can't go out with. */
export const firstOpen = (state: RootState, from = 0) =>
  findFirstInvalidCard(openForm(state), answerStates(state), from);

/** What has been said to a question so far. */
export const answerTo = (state: RootState, question: CheckQuestion) =>
  getAnswerState(question, storedAnswer(state, question), openForm(state).na_questions);

/** Lays a change over the answer to a question. It is in the draft at once, so nothing can be lost with the screen. */
export function saveAnswer(question: CheckQuestion, change: Partial<AnswerState>): void {
  const answer = answerTo(store.getState(), question);
  store.dispatch(setQuestionData(toCheckAnswer(question, { ...answer, ...change })));
}

/** Remembers the form that an answer calls for. It stays chosen when the answer changes. */
export function chooseLinkedForm(question: CheckQuestion, isOk: boolean): void {
  if (callsForLinkedForm(question, isOk)) store.dispatch(setLinkedFormId(question.linked_form ?? undefined));
}

/** The photo showed what was said before, so it goes. */
export function changeIsOkButton(question: CheckQuestion, isOk: boolean): void {
  chooseLinkedForm(question, isOk);
  saveAnswer(question, { isOk, isNA: null, photo: undefined });
}

export const changeIsNAButton = (question: CheckQuestion) => saveAnswer(question, { isOk: null, isNA: true });

export const updateDescription = (question: CheckQuestion, desc: string) => saveAnswer(question, { desc });
