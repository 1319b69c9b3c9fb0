import { format } from 'date-fns';
import { memo, type PropsWithChildren } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';

import { LoadFailure } from '@/components/lists/LoadFailure';
import { ThemedText } from '@/components/text/ThemedText';
import type { PagedRows } from '@/hooks/usePagedList';
import { colors, fonts, gap, spacing, thumb, widthRatio } from '@/theme';
import { formatDateToCustomFormat } from '@/utils/dates';
import type { TripHistoryRow } from '@/records/trip';

import { SnapSheetList } from '../SnapSheet';
import { tripColumns } from './tripColumns';

type Props = { vehicleNumber: string; selectedDate: Date; trips: PagedRows<TripHistoryRow> };

/** A vehicle's positions on one day, as a table. */
export function TripHistoryTable({ vehicleNumber, selectedDate, trips }: Props) {
  const { rows, isLoading, isLoadingNext, next, failed, retry } = trips;

  if (isLoading)
    return (
      <Notice>
        <ActivityIndicator size="large" color={colors.primary} />
        <ThemedText color={colors.textGrey}>Loading trip history...</ThemedText>
      </Notice>
    );
  if (!rows.length && failed)
    return <LoadFailure title="The trip history could not be loaded" onRefresh={retry} />;
  if (!rows.length)
    return (
      <Notice>
        <ThemedText color={colors.textGrey} textAlign="center">
          {`No trip history data available for ${formatDateToCustomFormat(selectedDate)}`}
        </ThemedText>
      </Notice>
    );
  return (
    <View style={styles.history}>
      <ThemedText
        accessibilityRole="header"
        color={colors.primary}
        fontFamily={fonts.ltbold}
        fontSize="heading"
        textAlign="center"
      >
        {`Trip History (${vehicleNumber})`}
      </ThemedText>
      <ThemedText color={colors.textGrey} textAlign="center">
        {format(selectedDate, 'dd MMMM yyyy')}
      </ThemedText>
      <ScrollView horizontal style={styles.fitting} contentContainerStyle={styles.table}>
        <View>
          <View style={[styles.row, styles.headings]}>
            {tripColumns.map(({ heading, width }) => (
              <ThemedText
                key={heading}
                color={colors.white}
                fontFamily={fonts.ltHeavy}
                fontSize="label"
                textAlign="center"
                width={width}
              >
                {heading}
              </ThemedText>
            ))}
          </View>
          <SnapSheetList
            data={rows}
            keyExtractor={(_, index) => String(index)}
            renderItem={({ item, index }) => <TripRow row={item} isTinted={index % 2 === 0} />}
            initialNumToRender={20}
            onEndReached={next}
            onEndReachedThreshold={0.05}
            ListFooterComponent={isLoadingNext ? <LoadingMore /> : null}
            style={styles.fitting}
          />
        </View>
      </ScrollView>
      {failed && <LoadFailure isLine onRefresh={retry} />}
      <ThemedText color={colors.textGrey} fontSize="small" textAlign="center" style={styles.total}>
        {`Total Records: ${rows.length}`}
      </ThemedText>
    </View>
  );
}

const Notice = ({ children }: PropsWithChildren) => <View style={styles.notice}>{children}</View>;

const LoadingMore = () => (
  <View style={styles.more}>
    <ActivityIndicator size="small" color={colors.primary} />
    <ThemedText color={colors.textGrey} fontSize="small">
      Loading more...
    </ThemedText>
  </View>
);

const TripRow = memo(function TripRow({ row, isTinted }: { row: TripHistoryRow; isTinted: boolean }) {
  return (
    <View style={[styles.row, isTinted && styles.tinted]}>
      {tripColumns.map(({ heading, width, cellOf }) => {
        const { text, color, unit } = cellOf(row);
        return (
          <View key={heading} style={[styles.cell, { width: widthRatio(width) }]}>
            <ThemedText color={color} fontSize="label" textAlign="center">
              {text}
            </ThemedText>
            {unit && (
              <ThemedText color={colors.textGrey} fontSize={10}>
                {unit}
              </ThemedText>
            )}
          </View>
        );
      })}
    </View>
  );
});

const styles = StyleSheet.create({
  history: { flex: 1, paddingTop: spacing(1) },
  notice: { alignItems: 'center', gap: gap.words, paddingHorizontal: widthRatio(5) },
  /** As high as the rows, but no higher than the sheet. */
  fitting: { flexGrow: 0, flexShrink: 1 },
  table: { marginTop: spacing(3) },
  row: { flexDirection: 'row', alignItems: 'center' },
  headings: { paddingVertical: spacing(2), backgroundColor: colors.primary },
  tinted: { backgroundColor: colors.gray },
  cell: { alignItems: 'center', justifyContent: 'center', minHeight: thumb, paddingHorizontal: spacing(1) },
  more: { flexDirection: 'row', gap: gap.words, padding: spacing(3), paddingLeft: widthRatio(35) },
  total: { paddingVertical: spacing(2) },
});
