import { useCustomerChoices } from '@/hooks/recordChoices';
import { containsText } from '@/utils/containsText';
import type { ClientOption } from '@/records/signatory';

import { SearchableSelectWidget } from './SearchableSelectWidget';

type Props = {
  /** Name of the customer; the caller keeps it. */
  selected?: string | null;
  /** Without it, the customer can't be changed. */
  onSelect?: (customer: ClientOption) => void;
  label?: string;
  placeHolder?: string;
  /** Percent of the window's width. */
  width?: number;
};

const nameOf = ({ company_name }: ClientOption) => company_name;

/** The customer whose vehicle, driver or signatory this is. Only installers have more than one. */
export function CustomerField({ onSelect, placeHolder = 'Select Customer', ...field }: Props) {
  const customers = useCustomerChoices(Boolean(onSelect));
  return (
    <SearchableSelectWidget
      {...field}
      {...customers}
      placeHolder={placeHolder}
      isSearch
      isDisabled={!onSelect}
      labelText={nameOf}
      filterBy={(typed, customer) => containsText(nameOf(customer), typed)}
      onSelect={customer => onSelect?.(customer)}
    />
  );
}
