import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ReadingFieldIcon } from '@/components/icons';
import { ThemedText } from '@/components/text/ThemedText';
import { InputWidget, type InputWidgetProps } from '@/components/inputs/InputWidget';
import { colors, fonts, KeyboardType, spacing } from '@/theme';

type Props = Pick<
  InputWidgetProps,
  'keyboardType' | 'autoCapitalize' | 'autoFocus' | 'onFocus' | 'isLoading' | 'isDisabled'
> & {
  /** Its placeholder, and its name beside what was entered. */
  name: string;
  value?: string | number | null;
  onChange: (text: string) => void;
  /** In place of the name, once something was entered. */
  unit?: ReactNode;
  /** What was read last. */
  hint?: string;
  /** For the one that counts. */
  isLarge?: boolean;
};

/** One reading of a wheel, in figures that can be read in the rain. */
export function ReadingField({ name, value, onChange, unit = name, hint, isLarge, ...field }: Props) {
  const text = String(value ?? '');
  return (
    <View style={styles.field}>
      <InputWidget
        keyboardType={KeyboardType.numeric}
        // A few figures, often the last ones: typing over them is quicker than taking them away.
        selectTextOnFocus
        {...field}
        accessibilityLabel={name}
        placeholder={name}
        width={80}
        height={isLarge ? 11 : 7}
        fontSize={text ? (isLarge ? 40 : 24) : isLarge ? 20 : 16}
        leftElement={<ReadingFieldIcon width={5} height={5} />}
        rightElement={text ? <ThemedText color={colors.textGrey}>{unit}</ThemedText> : undefined}
        value={text}
        onChangeText={onChange}
        style={text ? styles.figures : undefined}
      />
      {hint && <ThemedText color={colors.textGrey}>{hint}</ThemedText>}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: spacing(1) },
  figures: { fontFamily: fonts.ltHeavy },
});
