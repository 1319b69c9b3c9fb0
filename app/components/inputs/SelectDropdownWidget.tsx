import { useState } from 'react';

import { SelectMenu, type SelectMenuProps } from './select/SelectMenu';
import type { RowText } from './select/SelectRow';

type Props<T> = SelectMenuProps<T> & {
  /** The button's text after a choice. */
  selectedText: (item: T, index: number) => RowText;
};

/** A button with a list below it. It keeps the choice itself: give it a new `key` to start it afresh. */
export function SelectDropdownWidget<T>({ selectedText, ...menu }: Props<T>) {
  const { data = [], onSelect } = menu;
  const [picked, setPicked] = useState<{ index: number; text: RowText }>();
  // After the list was loaded again in another order, no row is marked rather than a wrong one.
  const isInPlace =
    picked && picked.index < data.length && selectedText(data[picked.index], picked.index) === picked.text;

  return (
    <SelectMenu
      {...menu}
      chosen={isInPlace ? picked.index : undefined}
      selected={picked?.text}
      onSelect={(item, index) => {
        setPicked({ index, text: selectedText(item, index) });
        onSelect(item, index);
      }}
    />
  );
}
