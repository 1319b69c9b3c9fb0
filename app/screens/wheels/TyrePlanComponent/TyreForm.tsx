import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/atoms/ThemedText';
import { BaseSwitch } from '@/components/molecules/BaseSwitch';
import { StepCard } from '@/components/organisms/StepCard';
import { showAlert } from '@/platform/dialogs';
import type { TyreValues } from '@/store/records/wheels';
import { colors, KeyboardType, spacing } from '@/theme';

import { ReadingField } from '../ReadingField';
import type { TyreReading } from '../wheelReadings';
import { TyreAgeInput } from './TyreAgeInput';
import type { ReadingName, TyreKind } from './tyreKinds';
import { isTooDeep, tooDeep } from './tyreRules';

/** The fields under the depth, each with what its last value is called. */
const fields: [field: ReadingName, name: string, lastName: string][] = [
  ['pressure', 'Tyre Pressure', 'pressure'],
  ['width', 'Tyre Width', 'width'],
  ['height', 'Tyre Height', 'height'],
  ['diameter', 'Tyre Diameter', 'diameter'],
  ['load_rating', 'Tyre Load Rating', 'load rating'],
  ['speed_rating', 'Tyre Speed Rating', 'speed rating'],
];

type Props = {
  kind: TyreKind;
  tyre: TyreReading;
  last: TyreValues;
  /** Of the last values. */
  isLoading: boolean;
  onChange: (changes: Partial<TyreReading>) => void;
};

/** Everything that is read of one tyre. */
export function TyreForm({ kind, tyre, last, isLoading, onChange }: Props) {
  const { isAgeOnRequest } = kind;
  const isAgeVisible = tyre.is_tyre_visible ?? !isAgeOnRequest;

  function enter(field: ReadingName, text: string) {
    const value = kind.clean(text, field);
    if (field === 'thread_depth' && kind.refusesDepthAtOnce && isTooDeep(value)) showAlert(tooDeep);
    else onChange({ [field]: value });
  }

  const drawField = (field: ReadingName, name: string, hint: string) => (
    <ReadingField
      key={field}
      name={kind.names[field] ?? name}
      value={tyre[field]}
      onChange={text => enter(field, text)}
      hint={last[field] ? hint + last[field] : undefined}
      isLoading={field === 'thread_depth' && isLoading}
      // A speed rating is a letter, which numeric keyboards don't have.
      {...(field === 'speed_rating' && { keyboardType: KeyboardType.default, autoCapitalize: 'characters' })}
    />
  );

  const age = (
    <View style={styles.age}>
      {isAgeVisible && (
        <TyreAgeInput value={tyre.age} onChange={text => onChange({ age: text })} refusal={kind.refusedAge} />
      )}
      {last.age && (isAgeVisible || !isAgeOnRequest) && (
        <ThemedText color={colors.textGrey}>{`Your last age value is ${last.age}`}</ThemedText>
      )}
    </View>
  );

  return (
    <>
      <StepCard>
        <Question
          text="Has the tyre been changed?"
          answer={tyre.tyre_changed}
          onAnswer={isChanged => onChange({ tyre_changed: isChanged, ...kind.onChanged(isChanged, last) })}
        />
        <Question
          text="Is tyre age visible?"
          answer={isAgeVisible}
          onAnswer={is_tyre_visible => onChange({ is_tyre_visible, age: '' })}
        />
      </StepCard>
      <StepCard>
        {isAgeOnRequest && age}
        {drawField('thread_depth', 'Tyre Tread Depth', kind.depthHint)}
        {!isAgeOnRequest && age}
        {fields.map(([field, name, lastName]) => drawField(field, name, `Your last ${lastName} value is `))}
      </StepCard>
    </>
  );
}

type QuestionProps = { text: string; answer?: boolean | null; onAnswer: (answer: boolean) => void };

const Question = ({ text, answer, onAnswer }: QuestionProps) => (
  <View style={styles.question}>
    <ThemedText fontSize={17} style={styles.words}>
      {text}
    </ThemedText>
    <BaseSwitch accessibilityLabel={text} isSelected={answer} setIsSelected={onAnswer} />
  </View>
);

const styles = StyleSheet.create({
  age: { gap: spacing(2) },
  question: { flexDirection: 'row', alignItems: 'center', gap: spacing(3) },
  words: { flex: 1 },
});
