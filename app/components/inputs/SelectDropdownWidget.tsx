import { useState } from 'react';

import { SelectMenu, type SelectMenuProps } from './select/SelectMenu';
import type { RowText } from './select/SelectRow';

type Props<T> = SelectMenuProps<T> & {
  /** The button's text after a choice. */
  selectedText: (item: T, index: number) => RowText;
  /** The button's text when the form opens with a choice. */
  start?: RowText;
};

/** A button with a list below it. It keeps the choice itself: give it a new `key` to start it afresh. */
export function SelectDropdownWidget<T>({ selectedText, start, ...menu }: Props<T>) {
  const { data = [], onSelect } = menu;
  const [{ index, text }, setPicked] = useState<{ index: number; text?: RowText }>({
    index: -1,
    text: start,
  });
  // After the list was loaded again in another order, no row is marked rather than a wrong one.
  const isInPlace = data[index] !== undefined && selectedText(data[index], index) === text;

  return (
    <SelectMenu
      {...menu}
      chosen={isInPlace ? index : undefined}
      selected={text}
      onSelect={(item, at) => {
        setPicked({ index: at, text: selectedText(item, at) });
        onSelect(item, at);
      }}
    />
  );
}
