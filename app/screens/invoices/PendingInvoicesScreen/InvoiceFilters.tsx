import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { SelectMenu } from '@/components/inputs/select/SelectMenu';
import type { OldestInvoice } from '@/services/paymentServices';
import { colors, heightRatio, widthRatio } from '@/theme';
import { getMonthName } from '@/utils/dates';

import { getMonthsForYear, yearsWithInvoices } from './periods';

export type InvoiceFilterSet = { status?: string; year?: number; month?: number };

type Props = {
  filters: InvoiceFilterSet;
  onChange: (filters: InvoiceFilterSet) => void;
  oldest: OldestInvoice;
};

const statuses = ['Partially Paid', 'Paid', 'Unpaid', 'Overdue', 'Pending'];

export function InvoiceFilters({ filters, onChange, oldest }: Props) {
  const { status, year, month } = filters;
  // Three side by side need two lines each.
  const size = year ? { width: 30, height: 6.8 } : { width: 46, height: 5.3 };
  return (
    <View style={styles.bar}>
      <Filter
        label="Payment Status"
        none="Select Status"
        size={size}
        options={statuses}
        chosen={status}
        onSelect={next => onChange({ ...filters, status: next })}
      />
      <Filter
        label="Year"
        none="Select Year"
        size={size}
        options={yearsWithInvoices(oldest)}
        chosen={year}
        onSelect={next => onChange({ status, year: next })}
      />
      {year && (
        <Filter
          label="Month"
          none="Select Month"
          size={size}
          options={getMonthsForYear(year, oldest)}
          chosen={month}
          textOf={getMonthName}
          onSelect={next => onChange({ ...filters, month: next })}
        />
      )}
    </View>
  );
}

type FilterProps<T> = {
  label: string;
  /** The first row, which takes the filter away. */
  none: string;
  size: { width: number; height: number };
  options: T[];
  chosen?: T;
  textOf?: (option: T) => string;
  onSelect: (option: T | undefined) => void;
};

function Filter<T>({ label, none, size, options, chosen, textOf = String, onSelect }: FilterProps<T>) {
  const rows = [undefined, ...options];
  const textOrNone = (option: T | undefined) => (option === undefined ? none : textOf(option));
  return (
    <View style={styles.filter}>
      <ThemedText fontSize={12} color={colors.textGrey}>
        {label}
      </ThemedText>
      <SelectMenu
        data={rows}
        chosen={rows.indexOf(chosen)}
        selected={textOrNone(chosen)}
        placeHolder={none}
        {...size}
        labelToShow={textOrNone}
        onSelect={onSelect}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: widthRatio(2),
    paddingVertical: heightRatio(1),
  },
  filter: { gap: heightRatio(0.5) },
});
