import { memo } from 'react';
import { View, type ImageSourcePropType } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { heightRatio, widthRatio } from '@/theme';

import { SelectField } from './select/SelectField';
import { SelectSheet, type SelectSheetProps } from './select/SelectSheet';
import { useSelectList } from './select/useSelectList';

type Props<T> = SelectSheetProps<T> & {
  /** Text of the choice; the caller keeps it. */
  selected?: string | null;
  onSelect: (option: T) => void;
  /** Text of the empty field and title of the list. */
  placeHolder?: string;
  label?: string;
  /** Percent of the window's height. */
  marginTop?: number;
  /** Percent of the window. */
  width?: number;
  height?: number;
  isDisabled?: boolean;
  /** Picture of every row. */
  itemIconLeft?: ImageSourcePropType;
};

function SearchableSelect<T>({
  selected,
  onSelect,
  placeHolder,
  label,
  marginTop = 0,
  width = 90,
  height = 6,
  isDisabled,
  itemIconLeft,
  rowIcon = () => itemIconLeft,
  ...list
}: Props<T>) {
  const { options = [], fontSize, isLoading } = list;
  const title = placeHolder || 'Select Option';
  const { isOpen, toggle, pick, close } = useSelectList({
    ...list,
    options,
    onSelect: (option: T) => onSelect(option),
    isDisabled,
  });

  return (
    <View style={{ marginTop: heightRatio(marginTop) }}>
      {label ? <ThemedText>{label}</ThemedText> : null}
      <SelectField
        selected={selected}
        placeHolder={title}
        label={label}
        fontSize={fontSize}
        isDisabled={isDisabled}
        isLoading={isLoading}
        isOpen={isOpen}
        onPress={toggle}
        height={height}
        style={{ width: widthRatio(width), marginTop: label ? 3 : 0 }}
      />
      <SelectSheet {...list} isOpen={isOpen} title={title} rowIcon={rowIcon} onPick={pick} onClose={close} />
    </View>
  );
}

/** A field that opens a searchable list over the whole screen: customers, vehicles, drivers, documents. */
export const SearchableSelectWidget = memo(SearchableSelect) as typeof SearchableSelect;
