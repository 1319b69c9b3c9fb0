import { startOfToday } from 'date-fns';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { PagedList } from '@/components/lists/PagedList';
import { ThemedText } from '@/components/text/ThemedText';
import { useOnReturn } from '@/hooks/useOnReturn';
import { usePagedList } from '@/hooks/usePagedList';
import type { Id } from '@/records/common';
import { colors, fonts, spacing, thumb, widthRatio } from '@/theme';

import { readDay, showDay, type DayText } from '../days';

export type LicenceRow = { id?: Id; category?: string; issued?: DayText; expires?: DayText };

type Props = {
  driverId?: Id;
  load: (driverId: Id) => Promise<LicenceRow[]>;
  /** The table loads when it is first shown. */
  isShown: boolean;
};

/** Licence categories with their dates, and whether they are still valid. */
export function LicenceTable({ driverId, load, isShown }: Props) {
  const [wasShown, setWasShown] = useState(isShown);
  if (isShown && !wasShown) setWasShown(true);
  const list = usePagedList<LicenceRow>({
    load: driverId && wasShown ? async () => ({ rows: await load(driverId) }) : null,
    key: wasShown,
  });
  useOnReturn(list.renew);

  return (
    <PagedList
      isWide
      list={list}
      renderRow={drawRow}
      skeleton={
        <ThemedText textAlign="center" mt={3}>
          Loading...
        </ThemedText>
      }
      onRefresh={null}
      ListHeaderComponent={list.rows.length ? heading : null}
    />
  );
}

/** A licence is valid on its last day, too. Nothing for a text that isn't a date. */
export function getLicenceStatus(expires: DayText): 'Valid' | 'Overdue' | undefined {
  if (!expires) return 'Overdue';
  const day = readDay(expires);
  return day && (day < startOfToday() ? 'Overdue' : 'Valid');
}

const looks = {
  Valid: { mark: '✓', color: colors.lightGreen },
  Overdue: { mark: '⚠', color: colors.red3 },
};

function drawRow({ category, issued, expires }: LicenceRow, index: number) {
  const status = getLicenceStatus(expires);
  return (
    <View style={[styles.row, index % 2 === 1 && styles.odd]}>
      <ThemedText color={colors.primary} fontFamily={fonts.ltHeavy} style={[styles.cell, styles.category]}>
        {category || '-'}
      </ThemedText>
      {[issued, expires].map((day, i) => (
        <ThemedText key={i} fontSize="small" style={styles.cell}>
          {showDay(day) || day}
        </ThemedText>
      ))}
      <View style={styles.cell}>
        {status && (
          <ThemedText
            color={colors.white}
            fontFamily={fonts.ltHeavy}
            fontSize="label"
            textAlign="center"
            style={[styles.badge, { backgroundColor: looks[status].color }]}
          >
            {`${looks[status].mark}  ${status}`}
          </ThemedText>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(1.5),
    minHeight: 52,
    paddingHorizontal: widthRatio(4),
    paddingVertical: spacing(2),
  },
  odd: { backgroundColor: colors.gray },
  heading: { minHeight: thumb, backgroundColor: colors.primary },
  cell: { flex: 1 },
  category: { flex: 0.6 },
  badge: { paddingVertical: spacing(1), borderRadius: 4 },
});

const heading = (
  <View style={[styles.row, styles.heading]}>
    {['Category', 'Issue Date', 'Expiry Date', 'Status'].map((title, i) => (
      <ThemedText
        key={title}
        color={colors.white}
        fontFamily={fonts.ltHeavy}
        fontSize="small"
        style={[styles.cell, i === 0 && styles.category]}
      >
        {title}
      </ThemedText>
    ))}
  </View>
);
