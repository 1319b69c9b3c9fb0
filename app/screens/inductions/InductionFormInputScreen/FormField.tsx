import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { InputWidget } from '@/components/inputs/InputWidget';
import { PhoneInputWidget } from '@/components/inputs/PhoneInputWidget';
import { ThemedText } from '@/components/text/ThemedText';
import { RoundTickBox } from '@/components/inputs/RoundTickBox';
import { colors, gap, widthRatio } from '@/theme';

import { BaseDateInput } from './BaseDateInput';
import type { ChoiceQuestion, Question, TextQuestion } from '../forms/fields';
import type { Answer } from './answers';
import { checkText } from './checkText';

type Props = {
  question: Question;
  answer: Answer;
  onAnswer: (question: Question, answer: Answer) => void;
  /** The day on which the form was opened. */
  today: Date;
  /** Another answer makes this question unnecessary. */
  isDisabled?: boolean;
};

type Control<Kind> = Omit<Props, 'question' | 'onAnswer'> & {
  question: Kind & Question;
  onChange: (answer: Answer) => void;
};

/** One question of a form. Memoised, so that it is drawn again only when its own answer changes. */
export const FormField = memo(function FormField({ question, onAnswer, ...props }: Props) {
  const control = { ...props, onChange: (answer: Answer) => onAnswer(question, answer) };
  const hasOwnLabel = question.type === 'text' || question.type === 'phone';
  const group = hasOwnLabel ? undefined : ({ role: 'group', 'aria-label': question.label } as const);
  return (
    <View {...group} style={styles.field}>
      {!hasOwnLabel && <ThemedText color={colors.darkCharcol}>{question.label}</ThemedText>}
      {controlOf(question, control)}
      {question.description && (
        <ThemedText color={colors.textGrey} fontSize="small">
          {question.description}
        </ThemedText>
      )}
    </View>
  );
});

function controlOf(question: Question, control: Omit<Control<unknown>, 'question'>) {
  const { answer, onChange, today } = control;
  switch (question.type) {
    case 'text':
      return <TextControl {...control} question={question} />;
    case 'phone':
      return (
        <PhoneInputWidget
          label={question.label}
          placeholder={question.placeholder}
          maxLength={question.maxLength}
          defaultValue={String(answer)}
          onChangeFormattedText={onChange}
        />
      );
    case 'date':
      return (
        <BaseDateInput
          accessibilityLabel={question.label}
          width={90}
          value={answer instanceof Date ? answer : undefined}
          minimumDate={question.minimumDate}
          isWheel={question.isWheel}
          maximumDate={question.isPast ? today : undefined}
          onChange={onChange}
        />
      );
    case 'checkbox':
      return (
        <>
          <RoundTickBox
            text="Yes"
            isChecked={answer === 'yes'}
            onChange={isYes => onChange(isYes ? 'yes' : 'no')}
          />
          <RoundTickBox text="No" isChecked={answer === 'no'} onChange={() => onChange('no')} />
        </>
      );
    default:
      return <Options {...control} question={question} />;
  }
}

function TextControl({ question, answer, onChange }: Control<TextQuestion>) {
  // An untouched field shows no error.
  const [isVisited, setIsVisited] = useState(false);
  const { label, placeholder, maxLength, keyboardType, autoCapitalize, autoFocus, required } = question;
  return (
    <InputWidget
      {...{ label, placeholder, maxLength, keyboardType, autoCapitalize, autoFocus }}
      isRequired={required}
      value={String(answer)}
      error={isVisited ? checkText(question, String(answer)) : ''}
      onBlur={() => setIsVisited(true)}
      onChangeText={text => {
        setIsVisited(true);
        onChange(text);
      }}
    />
  );
}

function Options({ question, answer, onChange, isDisabled }: Control<ChoiceQuestion>) {
  const isSingle = question.type === 'checkbox-group-one';
  // An empty text until the first tick.
  const ticked = Array.isArray(answer) ? answer : [];
  const others = (value: string) => ticked.filter(held => held !== value);
  return question.options.map(({ label, value }) => (
    <RoundTickBox
      key={value}
      text={label}
      isDisabled={isDisabled}
      isChecked={isSingle ? answer === value : ticked.includes(value)}
      onChange={isTicked => {
        if (isSingle) onChange(value);
        else onChange(isTicked ? [...ticked, value] : others(value));
      }}
    />
  ));
}

const styles = StyleSheet.create({ field: { width: widthRatio(90), gap: gap.lines } });
