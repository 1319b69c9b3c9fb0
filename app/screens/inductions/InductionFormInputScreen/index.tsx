import { useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';

import { BaseImageButton } from '@/components/buttons/BaseImageButton';
import { FormBody } from '@/components/layout/FormBody';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { HeadingBar } from '@/components/text/HeadingBar';
import { ThemedText } from '@/components/text/ThemedText';
import { useLeaveQuestion } from '@/components/dialogs/useLeaveQuestion';
import { useOwnRoute } from '@/hooks/useOwnRoute';
import { sayWhyAfter, useSave } from '@/hooks/useSave';
import { useUnsent } from '@/hooks/useUnsent';
import type { screens, ScreenProps } from '@/navigation';
import { toasting } from '@/platform/toasts';
import { inductionService } from '@/services/inductionService';
import { useAppSelector } from '@/store/hooks';
import { activeUser } from '@/store/selectors';
import { colors, widthRatio } from '@/theme';

import type { Comments, Question } from '../forms/fields';
import { form3 } from '../forms/form3';
import { form4 } from '../forms/form4';
import { packKinds } from '../packKinds';
import { firstAnswers, isQuestion, toSend, withAnswer, type Answer, type Answers } from './answers';
import { FormField } from './FormField';

/** One of the two forms that a driver fills in. Saving also signs it, and it can't be changed afterwards. */
export function InductionFormInputScreen({ route }: ScreenProps<typeof screens.inductionFormInput>) {
  const { id, induction_pack_id } = route.params;
  const form = String(induction_pack_id) === packKinds.employeeDetails ? form3 : form4;
  const user = useAppSelector(activeUser);
  const { unsent, keepUnsent } = useUnsent<Answers>(`induction pack ${id}`);
  const [first] = useState(() => firstAnswers(form, user));
  const [answers, setAnswers] = useState(unsent ?? first);
  const [today] = useState(() => new Date());
  const { isSaving, save, isUnsent } = useSave();
  const leaveQuestion = useLeaveQuestion(() => answers !== first && isUnsent() && answers, {
    keep: keepUnsent,
  });
  const { close } = useOwnRoute();

  const takeAnswer = useCallback(
    (question: Question, answer: Answer) => setAnswers(held => withAnswer(form, held, question, answer)),
    [form],
  );

  const submit = () =>
    save({
      send: () => inductionService.saveInductionPackForm(id, toSend(answers)),
      onSaved(words, { isHere }) {
        toasting.showToast(words);
        if (isHere) close();
      },
      onRefused: sayWhyAfter('Your induction form was not saved.'),
      keep: () => keepUnsent(answers),
    });

  return (
    <HeaderWithTitleLayout isLoader={isSaving}>
      <FormBody>
        {form.map((field, place) =>
          isQuestion(field) ? (
            <FormField
              key={field.name}
              question={field}
              answer={answers[field.name]}
              onAnswer={takeAnswer}
              today={today}
              isDisabled={'onlyAfter' in field && answers[field.onlyAfter ?? ''] === 'no'}
            />
          ) : (
            <Remark key={place} {...field} />
          ),
        )}
        {/* Below the last question, not in reach all the time: a slip beside the keyboard would sign a half-filled form. */}
        <BaseImageButton text="Save" width={90} isLoading={isSaving} onPress={() => void submit()} />
      </FormBody>
      {leaveQuestion}
    </HeaderWithTitleLayout>
  );
}

const Remark = ({ heading, text, isSmall }: Comments) => (
  <>
    {heading && <HeadingBar title={heading} />}
    {text && (
      <ThemedText color={colors.textGrey} fontSize={isSmall ? 12 : 14} style={styles.remark}>
        {text}
      </ThemedText>
    )}
  </>
);

const styles = StyleSheet.create({ remark: { width: widthRatio(90) } });
