import type { PropsWithChildren, ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import type { PagedRows } from '@/hooks/usePagedList';
import { gap, heightRatio } from '@/theme';

import { PagedList } from './PagedList';

type Props<Row, Extra> = PropsWithChildren<{
  title: string;
  /** At the end of the header. */
  rightComponent?: ReactNode;
  /** Above the rows: counts, filters, a search. */
  head?: ReactNode;
  /** From `useRecordList` or `usePagedList`. */
  records: PagedRows<Row, Extra>;
  /** Must stay the same function from one drawing to the next. */
  renderRow: (row: Row) => ReactElement;
  /** Shown if there are no rows. */
  empty?: ReactElement;
}>;

/** The screen of one kind of record. Its children are the windows that it opens. */
export const RecordList = <Row, Extra>({
  title,
  rightComponent,
  head,
  records,
  renderRow,
  empty,
  children,
}: Props<Row, Extra>) => (
  <HeaderWithTitleLayout title={title} rightComponent={rightComponent}>
    {head && <View style={styles.head}>{head}</View>}
    <PagedList hasHead={Boolean(head)} list={records} renderRow={renderRow} empty={empty} />
    {children}
  </HeaderWithTitleLayout>
);

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: gap.rows, paddingVertical: heightRatio(1.5) },
});
