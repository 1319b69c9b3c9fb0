import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { showAlert } from '@/platform/dialogs';
import { refusalText } from '@/services/api';
import { setQuestionData } from '@/store/slices/vehicleCheckSlice';
import { store } from '@/store/store';

import { goOnAfterForm, submitForm } from '../submission';
import { openForm, questionsOf } from '../openForm';
import type { AnswerMap } from './useAnswerMap';

/** Puts the table's answers into the draft, in the order of their questions' ids, and gives it as the report. */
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

/** The table goes out without further questions. After a refusal it is back with everything in it. */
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
