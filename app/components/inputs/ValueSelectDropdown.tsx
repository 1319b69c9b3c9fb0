import type { ImageSourcePropType } from 'react-native';

import { sameId, type Id } from '@/records/common';

import { SelectMenu, type SelectMenuProps } from './select/SelectMenu';
import type { RowText } from './select/SelectRow';

/** An option of the list, which may also be a plain value. */
export type SelectOption = { label?: RowText; value?: Id; icon?: ImageSourcePropType };

type Props<T> = Omit<SelectMenuProps<T>, 'rowIcon'> & {
  /** The value of the choice; the caller keeps it. */
  value?: Id | null;
  /** The field's text after a choice; by default the text of the row. */
  selectedText?: (item: T, index: number) => RowText;
};

const asOption = (item: SelectOption | Id): SelectOption =>
  typeof item === 'object' ? item : { value: item };
const iconOf = (item: SelectOption | Id) => asOption(item).icon;
const textOf = (item: SelectOption | Id) => asOption(item).label ?? asOption(item).value;

/** A button with a list below it. It shows the option that has `value`. */
export function ValueSelectDropdown<T extends SelectOption | Id>({
  data = [],
  value,
  labelToShow = textOf,
  selectedText = labelToShow,
  ...menu
}: Props<T>) {
  const chosen = data.findIndex(item => sameId(asOption(item).value, value));
  return (
    <SelectMenu
      {...menu}
      data={data}
      labelToShow={labelToShow}
      rowIcon={iconOf}
      chosen={chosen}
      selected={chosen < 0 ? undefined : selectedText(data[chosen], chosen)}
    />
  );
}
