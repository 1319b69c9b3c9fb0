import { useCustomerChoices } from '@/hooks/useCustomerChoices';
import { containsText } from '@/utils/containsText';
import type { ClientOption } from '@/records/signatory';

import { SearchableSelectWidget } from './SearchableSelectWidget';

type Props = {
  /** Name of the customer, which the caller keeps. */
  selected?: string | null;
  /** Without it the customer stands fast. */
  onSelect?: (customer: ClientOption) => void;
  label?: string;
  placeHolder?: string;
  /** Percent of the window's width. */
  width?: number;
};

const nameOf = ({ company_name }: ClientOption) => company_name;

/** Whose vehicle, driver or signatory it is. Only installers see more than one customer. */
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
