import { useState, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { DateTimeInputWidget } from '@/components/inputs/DateTimeInputWidget';
import { InputWidget } from '@/components/inputs/InputWidget';
import { PhoneInputWidget } from '@/components/inputs/PhoneInputWidget';
import { RadioGroup } from '@/components/inputs/RadioGroup';
import { ThemedText } from '@/components/text/ThemedText';
import { untilNow } from '@/platform/dateLimits';
import { colors, gap, widthRatio } from '@/theme';

import { useAnswers } from './answers';
import { yesNo, type Field } from './fields';

/** Percent of the window's width, within a card. */
export const fieldWidth = 82;

/** Marks where the form scrolls if this answer is missing. */
export function Place({ of, children }: PropsWithChildren<{ of: string }>) {
  const { setPlace } = useAnswers();
  return (
    <View ref={place => setPlace(of, place)} collapsable={false}>
      {children}
    </View>
  );
}

/** Draws one line of a form's table. */
export function FormField({ field }: { field: Field }) {
  if (field.kind === 'own') return <field.Content />;
  if (field.kind === 'note') return <ThemedText color={colors.textGrey}>{field.label}</ThemedText>;
  return (
    <Place of={field.key}>
      <Input field={field} />
    </Place>
  );
}

function Input({ field }: { field: Exclude<Field, { kind: 'own' | 'note' }> }) {
  const { opening, openingMoments, begunAt, setFieldValue, setMoment } = useAnswers();
  const { key, label } = field;
  const write = (value: string) => setFieldValue(key, value);

  if (field.kind === 'phone')
    return (
      <PhoneInputWidget
        width={fieldWidth}
        label={label}
        placeholder="1234 123456"
        defaultValue={opening[key]}
        onChangeFormattedText={write}
      />
    );
  if (field.kind === 'choice')
    return (
      <Question label={label}>
        <RadioGroup
          options={field.options}
          value={opening[key]}
          onSelect={({ value }) => write(String(value))}
        />
      </Question>
    );
  if (field.kind === 'details')
    return <DetailedQuestion name={key} label={label} isWanted={field.isWanted} />;
  if (field.kind === 'moment') {
    const shown = openingMoments[key] ?? (field.isLongAgo ? undefined : begunAt);
    return (
      <DateTimeInputWidget
        label={label}
        width={fieldWidth}
        isWheel={field.isLongAgo}
        limitsNow={untilNow}
        selectedDate={shown === undefined ? undefined : new Date(shown)}
        onChangeText={moment => {
          setMoment(key, moment);
          Object.entries(field.write(moment)).forEach(([part, value]) => setFieldValue(part, value));
        }}
      />
    );
  }
  const { kind: _, key: __, ...input } = field;
  return (
    <InputWidget
      {...input}
      width={fieldWidth}
      defaultValue={opening[key]}
      onChangeText={write}
      style={input.multiline && styles.lines}
    />
  );
}

const Question = ({ label, children }: PropsWithChildren<{ label: string }>) => (
  <View style={styles.question}>
    <ThemedText>{label}</ThemedText>
    {children}
  </View>
);

type DetailedQuestionProps = { name: string; label: string; isWanted: boolean };

/**
 * A yes-or-no question with a text below it. `isWanted` marks that as required after "Yes", but doesn't keep anybody from
 * sending the report.
 */
function DetailedQuestion({ name, label, isWanted }: DetailedQuestionProps) {
  const { opening, setFieldValue } = useAnswers();
  const [isYes, setIsYes] = useState(opening[name] === 'yes');
  return (
    <View style={styles.details}>
      <Question label={label}>
        <RadioGroup
          options={yesNo}
          value={opening[name]}
          onSelect={({ value }) => {
            setFieldValue(name, value);
            setIsYes(value === 'yes');
          }}
        />
      </Question>
      <InputWidget
        label="Details"
        width={fieldWidth}
        isRequired={isWanted && isYes}
        defaultValue={opening[`${name}_detail`]}
        onChangeText={text => setFieldValue(`${name}_detail`, text)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  question: { gap: gap.lines },
  details: { gap: gap.parts },
  // Placed absolutely: otherwise a browser lays out the whole page for each letter.
  lines: { ...StyleSheet.absoluteFill, height: undefined, paddingHorizontal: widthRatio(3) },
});
