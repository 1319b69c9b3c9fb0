import type { ComponentProps } from 'react';

import { ValueSelectDropdown, type SelectOption } from '@/components/inputs/ValueSelectDropdown';

import { FieldLabel } from './FieldLabel';

type Props<T extends SelectOption> = ComponentProps<typeof ValueSelectDropdown<T>> & { label: string };

/** A select with a label above it. */
export const ChoiceField = <T extends SelectOption>({ label, ...select }: Props<T>) => (
  <FieldLabel text={label}>
    <ValueSelectDropdown width={80} height={6} label={label} placeHolder={`Select ${label}`} {...select} />
  </FieldLabel>
);
