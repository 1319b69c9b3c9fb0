import type { TyreValues } from '@/records/wheels';
import { KeyboardType } from '@/theme';

import { ReadingField } from './ReadingField';

type TyreSize = 'width' | 'height' | 'diameter' | 'load_rating' | 'speed_rating';

/** The fields of a tyre's size, with the names of the last values. */
const sizes: [size: TyreSize, name: string, lastName: string][] = [
  ['width', 'Tyre Width', 'width'],
  ['height', 'Tyre Height', 'height'],
  ['diameter', 'Tyre Diameter', 'diameter'],
  ['load_rating', 'Tyre Load Rating', 'load rating'],
  ['speed_rating', 'Tyre Speed Rating', 'speed rating'],
];

/** A speed rating is a letter, which numeric keyboards don't have. */
const letters = { keyboardType: KeyboardType.default, autoCapitalize: 'characters' } as const;

type Props = {
  tyre: TyreValues;
  last?: TyreValues;
  onChange: (size: TyreSize, text: string) => void;
  isDisabled?: boolean;
};

/** The fields for what is moulded into the side of a tyre. */
export const TyreSizeFields = ({ tyre, last = {}, onChange, isDisabled }: Props) =>
  sizes.map(([size, name, lastName]) => (
    <ReadingField
      key={size}
      name={name}
      value={tyre[size]}
      onChange={text => onChange(size, text)}
      hint={last[size] ? `Your last ${lastName} value is ${last[size]}` : undefined}
      isDisabled={isDisabled}
      {...(size === 'speed_rating' && letters)}
    />
  ));
