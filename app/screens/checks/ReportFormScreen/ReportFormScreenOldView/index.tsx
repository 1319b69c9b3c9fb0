import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setReportFormCurrentQuestionsIndex } from '@/store/slices/vehicleCheckSlice';
import { store } from '@/store/store';

import { firstOpen, questionsOf } from '../../openForm';
import { useCheckSubmission } from '../../submission';
import { CheckProgress } from '../CheckProgress';
import { QuestionStep } from './QuestionStep';

/** The open check, one question at a time. */
export function ReportFormScreenOldView() {
  const dispatch = useAppDispatch();
  const questions = useAppSelector(questionsOf);
  const position = useAppSelector(state => state.vehicleChecks.reportFormCurrentQuestionIndex);
  const formsDone = useAppSelector(state => state.vehicleChecks.linkedFormIds.length);
  const submission = useCheckSubmission(state => state.vehicleChecks.vehicleDefectReportFormData.questions);

  const total = questions.length;
  const isLast = position >= total;
  const moveTo = (next: number) => dispatch(setReportFormCurrentQuestionsIndex(next));

  /** Checks all answers: one that was changed in the other view may lack its text or photo. */
  function submit() {
    const open = firstOpen(store.getState());
    if (open === undefined) submission.confirm();
    else moveTo(open + 1);
  }

  return (
    <>
      <CheckProgress total={total} part={position} text={`Question ${position}/${total}`} />
      {total > 0 ? (
        <QuestionStep
          key={`${formsDone}:${position}`}
          question={questions[position - 1]}
          isFirst={position <= 1}
          isLast={isLast}
          onBack={() => moveTo(position - 1)}
          onDone={isLast ? submit : () => moveTo(position + 1)}
        />
      ) : (
        <ButtonWidget h={7} w={90} onPress={submission.confirm}>
          Submit
        </ButtonWidget>
      )}
      {submission.modal}
    </>
  );
}
