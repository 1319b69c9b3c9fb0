import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { Touchable } from '@/components/buttons/Touchable';
import { sameId } from '@/records/common';
import { colors, thumb, widthRatio } from '@/theme';

type Value = string | number | boolean;

export type RadioOption = { label: string; value: Value; isDisabled?: boolean };

type Props<Option extends RadioOption> = {
  options: readonly Option[];
  onSelect: (option: Option) => void;
  /** The choice to begin with. */
  value?: Value | null;
  /** Percent of the window's width. */
  width?: number;
};

const isSame = (a: Value, b?: Value | null) =>
  typeof a === 'boolean' || typeof b === 'boolean' ? a === b : sameId(a, b);

function Radios<Option extends RadioOption>({ options, onSelect, value, width = 80 }: Props<Option>) {
  const [picked, setPicked] = useState<Option>();
  const marked = picked ? picked.value : value;

  return (
    <View accessibilityRole="radiogroup" style={{ width: widthRatio(width) }}>
      {options.map(option => {
        const isMarked = isSame(option.value, marked);
        return (
          <Touchable
            key={String(option.value)}
            accessibilityRole="radio"
            aria-checked={isMarked}
            isDisabled={option.isDisabled}
            onPress={() => {
              setPicked(option);
              onSelect(option);
            }}
            style={[styles.option, option.isDisabled && styles.disabled]}
          >
            <View style={styles.ring}>{isMarked && <View style={styles.dot} />}</View>
            <ThemedText style={styles.label}>{option.label}</ThemedText>
          </Touchable>
        );
      })}
    </View>
  );
}

/** A choice among a few options, one below the other. */
export const RadioGroup = memo(Radios) as typeof Radios;

const styles = StyleSheet.create({
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: thumb,
  },
  disabled: { opacity: 0.5 },
  ring: { width: 20, height: 20, padding: 2, borderWidth: 2, borderRadius: 10 },
  dot: { flex: 1, borderRadius: 10, backgroundColor: colors.black },
  label: { flexShrink: 1 },
});
