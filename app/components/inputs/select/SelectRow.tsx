import { memo, type ReactNode } from 'react';
import { Image, StyleSheet, type ImageSourcePropType } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { Touchable } from '@/components/buttons/Touchable';
import { colors, heightRatio, thumb, widthRatio, type TextSize } from '@/theme';

/** Records may lack the text. */
export type RowText = string | number | null | undefined;

type Props<T> = {
  /** Where the list is: on a sheet over the screen, under its button, within the form. */
  place: keyof typeof looks;
  option: T;
  index: number;
  labelText?: (option: T, index: number) => RowText;
  fontSize?: TextSize;
  isChosen?: boolean;
  /** A picture before the text, in the text's colour. */
  rowIcon?: (option: T) => ImageSourcePropType | undefined;
  leftElement?: ReactNode;
  /** Draws the row instead of its text. */
  renderChild?: (option: T, index: number, isChosen: boolean) => ReactNode;
  onPick: (option: T, index: number) => void;
};

const looks = {
  sheet: { color: colors.black, chosenBackground: colors.transparent },
  menu: { color: colors.black, chosenBackground: colors.primary },
  form: { color: colors.primary, chosenBackground: colors.primary },
};

function Row<T>({
  place,
  option,
  index,
  labelText,
  fontSize,
  isChosen,
  rowIcon,
  leftElement,
  renderChild,
  onPick,
}: Props<T>) {
  const { color, chosenBackground } = looks[place];
  const icon = rowIcon?.(option);
  return (
    <Touchable
      isChosen={isChosen}
      onPress={() => onPick(option, index)}
      style={[styles.row, styles[place], isChosen && { backgroundColor: chosenBackground }]}
    >
      {icon && <Image source={icon} style={[styles.icon, isChosen && styles.chosenIcon]} />}
      {leftElement}
      {renderChild ? (
        renderChild(option, index, Boolean(isChosen))
      ) : (
        <ThemedText
          fontSize={fontSize}
          color={isChosen ? colors.white : color}
          numberOfLines={3}
          style={styles.text}
        >
          {labelText?.(option, index)}
        </ThemedText>
      )}
    </Touchable>
  );
}

/** One option of a select. Memoised, since scrolling draws the whole list again. */
export const SelectRow = memo(Row) as typeof Row;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: thumb },
  icon: { width: 20, height: 20, resizeMode: 'contain', tintColor: colors.primary },
  chosenIcon: { tintColor: colors.white },
  text: { flex: 1 },
  sheet: {
    width: widthRatio(90),
    alignSelf: 'center',
    padding: 15,
    borderBottomWidth: 1,
    borderBottomColor: '#ccc',
  },
  menu: { padding: 10 },
  form: { paddingHorizontal: widthRatio(3), paddingVertical: heightRatio(1) },
});
