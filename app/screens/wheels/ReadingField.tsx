import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ReadingFieldIcon } from '@/components/icons';
import { ThemedText } from '@/components/text/ThemedText';
import { InputWidget, type InputWidgetProps } from '@/components/inputs/InputWidget';
import { colors, fonts, gap, KeyboardType } from '@/theme';

type Props = Pick<
  InputWidgetProps,
  'keyboardType' | 'autoCapitalize' | 'autoFocus' | 'onFocus' | 'isLoading' | 'isDisabled'
> & {
  /** Placeholder of the empty field; otherwise it stands beside the value. */
  name: string;
  value?: string | number | null;
  onChange: (text: string) => void;
  /** Replaces the name beside a value. */
  unit?: ReactNode;
  /** The last value. */
  hint?: string;
  /** For the most important reading. */
  isLarge?: boolean;
};

/** The field for one reading of a wheel, in digits that can be read in the rain. */
export function ReadingField({ name, value, onChange, unit = name, hint, isLarge, ...field }: Props) {
  const text = String(value ?? '');
  return (
    <View style={styles.field}>
      <InputWidget
        keyboardType={KeyboardType.numeric}
        // Typing over the old value is quicker than deleting it.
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
  field: { gap: gap.lines },
  figures: { fontFamily: fonts.ltHeavy },
});
