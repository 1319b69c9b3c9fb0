import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { showAlert } from '@/platform/dialogs';
import { refusalText } from '@/services/api';
import { setQuestionData } from '@/store/slices/vehicleCheckSlice';
import { store } from '@/store/store';

import { goOnAfterForm, submitForm } from '../submission';
import { openForm, questionsOf } from '../openForm';
import type { AnswerMap } from './useAnswerMap';

/** Puts the table's answers into the draft, in the order of the questions' ids, and gives the draft as the report. */
function toReport(answers: AnswerMap) {
  const state = store.getState();
  [...questionsOf(state)]
    .sort((a, b) => a.id - b.id)
    .forEach(question => {
      const { action, description = '', picture = '' } = answers[question.id] ?? {};
      store.dispatch(setQuestionData({ ...question, action, description, picture }));
    });
  const draft = store.getState().vehicleChecks.vehicleDefectReportFormData;
  return { ...draft, form_id: openForm(state).id ?? draft.form_id };
}

/** Sends the table without a question first. After a refusal, the table is there again with everything in it. */
export function useTableSubmission(answers: AnswerMap) {
  const navigation = useNavigation();
  const [isSaving, setIsSaving] = useState(false);

  async function handleSubmit() {
    setIsSaving(true);
    try {
      await submitForm(toReport(answers));
      if (navigation.isFocused()) goOnAfterForm();
    } catch (refusal) {
      showAlert('Error', refusalText(refusal) || 'The report was not accepted. Please try again.');
    } finally {
      setIsSaving(false);
    }
  }

  return { isSaving, handleSubmit };
}
