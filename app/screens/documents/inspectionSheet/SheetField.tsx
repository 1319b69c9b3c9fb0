import { memo, useId } from 'react';
import { StyleSheet, View } from 'react-native';

import { VectorIconBtn } from '@/components/buttons/VectorIconBtn';
import { FieldError } from '@/components/inputs/input/FieldError';
import { InputAreaWidget } from '@/components/inputs/InputAreaWidget';
import { InputWidget } from '@/components/inputs/InputWidget';
import { RadioGroup } from '@/components/inputs/RadioGroup';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, gap, thumb } from '@/theme';

import { DayField } from '../fields/DayField';
import { answerOptions, commentOf, type PmiFormField } from './pmiFields';

type Props = {
  field: PmiFormField;
  value: string;
  comment: string;
  error?: string;
  isLocked?: boolean;
  /** Must stay the same function from one drawing to the next: the form has more than forty fields. */
  onChange: (name: string, value: string) => void;
  onInfo: (info: string) => void;
};

/** One question of the check form with its answer. */
export const SheetField = memo(function SheetField({
  field,
  value,
  comment,
  error,
  isLocked,
  onChange,
  onInfo,
}: Props) {
  const { name, label, type, placeholder, keyboardType, info } = field;
  const errorId = useId();

  if (type === 'text')
    return (
      <InputWidget
        width={80}
        label={label}
        placeholder={placeholder}
        keyboardType={keyboardType}
        value={value}
        isDisabled={isLocked}
        error={error}
        onChangeText={text => onChange(name, text)}
      />
    );

  if (type === 'date')
    return (
      <View>
        <DayField
          label={label}
          placeholder={placeholder}
          value={value}
          maximumDate={new Date()}
          isDisabled={isLocked}
          onPick={day => onChange(name, day)}
        />
        <FieldError id={errorId} error={error} />
      </View>
    );

  return (
    <View style={styles.question}>
      <View style={styles.label}>
        <ThemedText style={styles.text}>{label}</ThemedText>
        {info && (
          <VectorIconBtn
            name="info-circle"
            size={5}
            color={colors.primary}
            accessibilityLabel={`Help with question ${name.slice(1)}`}
            onPress={() => onInfo(info)}
          />
        )}
      </View>
      <View style={styles.answer}>
        <RadioGroup
          width={22}
          options={answerOptions}
          value={value}
          onSelect={option => onChange(name, option.value)}
        />
        <View style={styles.text}>
          <InputAreaWidget
            height={5}
            placeholder="Enter Comment"
            accessibilityLabel={`Comment on question ${name.slice(1)}`}
            value={comment}
            onChangeText={text => onChange(commentOf(name), text)}
          />
        </View>
      </View>
      <FieldError id={errorId} error={error} />
    </View>
  );
});

const styles = StyleSheet.create({
  question: { gap: gap.lines },
  label: { flexDirection: 'row', alignItems: 'center', gap: gap.words, minHeight: thumb },
  answer: { flexDirection: 'row', alignItems: 'center', gap: gap.words },
  text: { flex: 1 },
});
