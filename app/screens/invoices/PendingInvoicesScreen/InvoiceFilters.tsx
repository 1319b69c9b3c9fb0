import { StyleSheet, View } from 'react-native';

import { PeriodMenu } from '@/components/inputs/PeriodMenu';
import type { OldestInvoice } from '@/services/paymentServices';
import { heightRatio, widthRatio } from '@/theme';
import { getMonthName } from '@/utils/dates';
import { getMonthsForYear, yearsWithRecords } from '@/utils/periods';

export type InvoiceFilterSet = { status?: string; year?: number; month?: number };

type Props = {
  filters: InvoiceFilterSet;
  onChange: (filters: InvoiceFilterSet) => void;
  oldest: OldestInvoice;
};

const statuses = ['Partially Paid', 'Paid', 'Unpaid', 'Overdue', 'Pending'];

export function InvoiceFilters({ filters, onChange, oldest }: Props) {
  const { status, year, month } = filters;
  // With three filters side by side, each needs two lines.
  const size = year ? { width: 30, height: 6.8 } : { width: 46, height: 5.3 };
  return (
    <View style={styles.bar}>
      <PeriodMenu
        label="Payment Status"
        none="Select Status"
        size={size}
        options={statuses}
        chosen={status}
        onSelect={next => onChange({ ...filters, status: next })}
      />
      <PeriodMenu
        label="Year"
        none="Select Year"
        size={size}
        options={yearsWithRecords(oldest)}
        chosen={year}
        onSelect={next => onChange({ status, year: next })}
      />
      {year && (
        <PeriodMenu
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

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: widthRatio(2),
    paddingVertical: heightRatio(1),
  },
});
