import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { showAlert } from '@/platform/dialogs';
import { colors, fonts, gap } from '@/theme';

import { OTPInput } from './OTPInput';
import { isPossibleAge } from './tyreAge';
import { ageFormat } from './tyreRules';

type Props = {
  value?: string | null;
  /** Called with every change, also while digits are missing, and with an empty text after a refusal. */
  onChange: (age: string) => void;
  refusal: { title: string; text: string };
};

/** The week and year in which a tyre was made, as its side says. */
export function TyreAgeInput({ value, onChange, refusal }: Props) {
  function onChangeBox(age: string, reset: () => void) {
    if (isPossibleAge(age)) return onChange(age);
    showAlert(refusal.title, refusal.text);
    reset();
    onChange('');
  }
  return (
    <View style={styles.age}>
      <ThemedText fontFamily={fonts.ltHeavy} fontSize="name">
        Tyre Age
      </ThemedText>
      <OTPInput
        value={value ?? ''}
        onOTPComplete={onChangeBox}
        onPart={onChange}
        isPossible={age => isPossibleAge(age)}
        width={80}
        boxWidth={17}
        boxHeight={7}
      />
      <ThemedText color={colors.textGrey} fontSize="small">
        {ageFormat}
      </ThemedText>
    </View>
  );
}

const styles = StyleSheet.create({ age: { gap: gap.words } });
