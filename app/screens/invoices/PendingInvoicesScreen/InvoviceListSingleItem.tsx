import { StyleSheet, View } from 'react-native';

import { ChevronRightIcon } from '@/components/icons';
import { ThemedText } from '@/components/text/ThemedText';
import { Touchable } from '@/components/buttons/Touchable';
import { navigate, screens } from '@/navigation';
import { colors, fonts, heightRatio, radius, widthRatio } from '@/theme';
import { hexToRgba } from '@/utils/colors';
import { getMonthName } from '@/utils/dates';
import type { CustomerInvoice } from '@/records/invoice';

import { billingPeriod, hasUnknownPayments } from './periods';

const pills: Record<string, string | undefined> = {
  overdue: colors.red,
  paid: colors.lightGreen,
  pending: colors.primary,
  unpaid: colors.errorOrange,
  partially_paid: colors.primary,
};

export function InvoviceListSingleItem({ item, index }: { item: CustomerInvoice; index: number }) {
  const status = item.payment_status ?? '';
  const month = getMonthName(item.month);
  const pill = pills[status.toLowerCase()];
  const isUnknown = hasUnknownPayments(item);
  const amounts = [
    ['Price:', `£${item.price || 0}`],
    ['Paid:', isUnknown ? '-' : `£${item.total_paid || 0}`],
    ['Balance:', isUnknown ? '-' : `£${Number(item.remaining_balance) || 0}`],
  ];

  const openPdf = () =>
    navigate(screens.invoicePdfScreen, {
      invoicePdf: item.invoice_pdf_url,
      invoiceNumber: item.invoice_number,
      invoiceMonth: month,
    });

  return (
    <Touchable onPress={openPdf} style={[styles.card, index % 2 === 1 && styles.odd]}>
      <View style={styles.line}>
        <ThemedText fontSize="small" style={styles.left}>
          Invoice Number:{' '}
          <ThemedText fontFamily={fonts.ltHeavy} fontSize="lead">
            {item.invoice_number}
          </ThemedText>
        </ThemedText>
        <View style={[styles.pill, { backgroundColor: pill ?? colors.grey }]}>
          <ThemedText fontFamily={fonts.ltHeavy} fontSize={10} color={pill ? colors.white : colors.textGrey}>
            {status.toUpperCase().replace('_', ' ')}
          </ThemedText>
        </View>
      </View>
      <View style={styles.line}>
        <ThemedText fontSize="label" color={colors.textGrey} style={styles.left}>
          Generated on: {item.date}-{month}-{item.year}
        </ThemedText>
        <ThemedText fontSize="label" color={colors.textGrey}>
          Period: {billingPeriod(item)}
        </ThemedText>
      </View>
      <View style={[styles.line, styles.strip]}>
        {amounts.map(([label, amount]) => (
          <View key={label} style={styles.left}>
            <ThemedText fontSize="tiny" color={colors.darkCharcol}>
              {label}
            </ThemedText>
            <ThemedText fontFamily={fonts.ltHeavy} fontSize="body">
              {amount}
            </ThemedText>
          </View>
        ))}
        <View style={styles.marker}>
          <ChevronRightIcon width={2.5} height={2.5} />
        </View>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    width: widthRatio(94),
    gap: heightRatio(1),
    padding: widthRatio(3),
    borderLeftWidth: 4,
    borderLeftColor: colors.primary,
    borderRadius: radius.field,
    backgroundColor: colors.white,
  },
  odd: { backgroundColor: colors.lightGrey },
  line: { flexDirection: 'row', alignItems: 'center', gap: widthRatio(2) },
  left: { flex: 1 },
  pill: {
    minWidth: widthRatio(12),
    minHeight: 22,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: widthRatio(2.5),
    borderRadius: 11,
  },
  strip: {
    padding: widthRatio(2),
    borderRadius: widthRatio(1.5),
    backgroundColor: hexToRgba(colors.primary, 0.06),
  },
  marker: {
    alignItems: 'center',
    justifyContent: 'center',
    width: widthRatio(6),
    height: widthRatio(6),
    borderRadius: widthRatio(3),
    backgroundColor: colors.primary,
  },
});
