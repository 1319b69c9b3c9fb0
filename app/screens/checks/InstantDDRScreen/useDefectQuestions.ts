import { useState } from 'react';

import { useChoices, type Choices } from '@/hooks/useChoices';
import type { CheckQuestion } from '@/records/checks';
import { driverChecksService } from '@/services/driverChecksService';
import { store } from '@/store/store';

import { isPhotoOnly } from '../questions';
import { nameOfQuestion } from './QuestionSelectDropdown';

/** The questions of all check forms on the device, without repetitions. Those of the chosen vehicle come first. */
function questionsOnDevice(): CheckQuestion[] {
  const forms = store.getState().vehicleChecks.vehicleForms.flatMap(held => held.forms);
  const questions = forms.flatMap(form => form.questions ?? []).filter(question => !isPhotoOnly(question));
  return [...new Map(questions.map(question => [nameOfQuestion(question), question])).values()];
}

/** The questions that a defect can be about. Those on the device are there without signal, too. */
export function useDefectQuestions(): Choices<CheckQuestion> {
  const [onDevice] = useState(questionsOnDevice);
  const asked = useChoices(true, async () => (await driverChecksService.getAllFormQuestions()).questions);
  return asked.options.length ? asked : { ...asked, options: onDevice };
}
