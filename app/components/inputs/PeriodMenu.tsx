import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { colors, heightRatio } from '@/theme';

import { SelectMenu } from './select/SelectMenu';

type Props<T> = {
  label: string;
  /** The first row, which removes the filter. */
  none: string;
  /** The text while nothing is chosen; by default that of the first row. */
  placeHolder?: string;
  size: { width: number; height: number };
  options: T[];
  chosen?: T;
  textOf?: (option: T) => string;
  onSelect: (option: T | undefined) => void;
};

/** A filter that applies as soon as it is chosen: a year, a month, a status. */
export function PeriodMenu<T>(props: Props<T>) {
  const { label, none, placeHolder = none, size, options, chosen, textOf = String, onSelect } = props;
  const rows = [undefined, ...options];
  const textOrNone = (option: T | undefined) => (option === undefined ? none : textOf(option));
  return (
    <View style={styles.filter}>
      <ThemedText fontSize="label" color={colors.textGrey}>
        {label}
      </ThemedText>
      <SelectMenu
        data={rows}
        chosen={rows.indexOf(chosen)}
        selected={chosen === undefined ? placeHolder : textOf(chosen)}
        placeHolder={placeHolder}
        {...size}
        labelToShow={textOrNone}
        onSelect={onSelect}
      />
    </View>
  );
}

const styles = StyleSheet.create({ filter: { gap: heightRatio(0.5) } });
