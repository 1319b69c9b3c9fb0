import { memo, type ReactElement } from 'react';
import { SectionList, StyleSheet, View } from 'react-native';

import { LabelText } from '@/components/text/LabelText';
import { ThemedText } from '@/components/text/ThemedText';
import type { YesNo } from '@/records/checks';
import type { DefectReportDetail } from '@/records/reports';
import { colors, fonts, heightRatio, spacing, widthRatio } from '@/theme';

import type { ReportFamily } from '../reportFamilies';
import type { driversColumns, TableLine } from './columns';

type Columns = typeof driversColumns;

type Props = {
  columns: Columns;
  lines: DefectReportDetail[];
  family: ReportFamily;
  /** Which answers are marked as not okay. */
  isNotOkay: (action?: YesNo) => boolean;
  /** Stand above and below the table, and scroll with it. */
  header: ReactElement;
  footer?: ReactElement | null;
};

/** The lines of a report as a table. Its headings stay in view. */
export const ReportTable = ({ columns, lines, family, isNotOkay, header, footer }: Props) => (
  <SectionList
    sections={[{ data: lines }]}
    keyExtractor={line => String(line.id)}
    stickySectionHeadersEnabled
    initialNumToRender={12}
    ListHeaderComponent={
      <>
        {header}
        <DefectCount count={lines.filter(({ action }) => isNotOkay(action)).length} />
      </>
    }
    ListFooterComponent={footer}
    contentContainerStyle={styles.content}
    renderSectionHeader={() => (
      <View style={styles.headings}>
        {columns.map(({ title, width }) => (
          <View key={title} style={[styles.cell, { width }]}>
            <LabelText fontSize="tiny" color={colors.primary}>
              {title}
            </LabelText>
          </View>
        ))}
      </View>
    )}
    renderItem={({ item, index }) => (
      <Row
        columns={columns}
        line={item}
        number={index + 1}
        family={family}
        isNotOkay={isNotOkay(item.action)}
      />
    )}
  />
);

const DefectCount = ({ count }: { count: number }) => (
  <ThemedText
    color={count ? colors.red3 : colors.appGreen}
    fontFamily={fonts.ltHeavy}
    fontSize="heading"
    style={styles.count}
  >
    {count ? `${count} ${count === 1 ? 'defect' : 'defects'}` : 'No defects'}
  </ThemedText>
);

const Row = memo(({ columns, ...line }: TableLine & { columns: Columns }) => (
  <View style={[styles.row, line.isNotOkay && styles.defect]}>
    {columns.map(({ title, width, cell }) => (
      <View key={title} style={[styles.cell, { width }]}>
        {cell(line)}
      </View>
    ))}
  </View>
));
Row.displayName = 'ReportTableRow';

const styles = StyleSheet.create({
  content: { paddingBottom: heightRatio(5) },
  headings: { flexDirection: 'row', alignItems: 'center', backgroundColor: colors.lightGrey },
  row: { flexDirection: 'row', borderBottomWidth: 1, borderBottomColor: colors.borderGrey },
  defect: { backgroundColor: '#FCEBED' },
  count: { paddingHorizontal: widthRatio(4), paddingBottom: spacing(2) },
  cell: { gap: 6, paddingHorizontal: 5, paddingVertical: 10 },
});
