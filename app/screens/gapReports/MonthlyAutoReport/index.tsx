import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { RangeCalendar } from '@/components/inputs/RangeCalendar';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { EmptyListComponent } from '@/components/lists/EmptyListComponent';
import { LoadFailure } from '@/components/lists/LoadFailure';
import { useAnswer } from '@/hooks/useAnswer';
import { offerPdf } from '@/platform/offerPdf';
import { sayIfDownloadFails } from '@/platform/sayIfDownloadFails';
import { WebPage } from '@/platform/WebPage';
import type { MonthlyReportData } from '@/records/monthlyReport';
import { reportServices } from '@/services/reportServices';
import { rememberAccount } from '@/store/rememberAccount';
import { writeDate } from '@/utils/dates';

import { HeaderButton } from '../HeaderButton';
import { buildMonthlyReportHtml } from './buildMonthlyReportHtml';

type Period = { start: Date; end: Date; /** The same days may be asked for again. */ askedAt: number };

/** "2025-3-7_9-5-3" */
const generateUniqueFileNameWithExtention = () => {
  const now = new Date();
  return `${writeDate(now, 'yyyy-M-d')}_${now.getHours()}-${now.getMinutes()}-${now.getSeconds()}`;
};

function getReportData({ start, end }: Period) {
  const [start_date, end_date] = [start, end].map(day => writeDate(day, 'dd-MM-yyyy'));
  return reportServices.getReportAutomation<MonthlyReportData>({ start_date, end_date });
}

/** The report as a page. Empty if the back end has none, or one that can't be read. */
function pageOf(data: MonthlyReportData | undefined, period: Period | undefined): string {
  if (!data || !period || Number(data.status) !== 200) return '';
  try {
    return buildMonthlyReportHtml(data, period.start, period.end);
  } catch {
    return '';
  }
}

/** Makes a report about any period. */
export function MonthlyAutoReport() {
  const [isChoosing, setIsChoosing] = useState(true);
  const [period, setPeriod] = useState<Period>();
  const { answer, isLoading, hasFailed, retry } = useAnswer(period?.askedAt, () => getReportData(period!));
  const page = useMemo(() => pageOf(answer, period), [answer, period]);

  return (
    <HeaderWithTitleLayout
      title="Company Gap Analysis"
      isLoader={isLoading}
      rightComponent={
        <View style={styles.buttons}>
          {page !== '' && (
            <HeaderButton
              name="Download"
              icon="download"
              onPress={() =>
                void sayIfDownloadFails(
                  offerPdf(generateUniqueFileNameWithExtention(), page, rememberAccount()),
                )
              }
            />
          )}
          <HeaderButton name="Dates" icon="calendar-alt" onPress={() => setIsChoosing(true)} />
        </View>
      }
    >
      <RangeCalendar
        visible={isChoosing}
        onClose={() => setIsChoosing(false)}
        onRangeSelect={range => setPeriod({ ...range, askedAt: Date.now() })}
        maxDateLimit={new Date()}
      />
      {!isChoosing && page !== '' && <WebPage label="Gap Analysis Status Report" html={page} />}
      {answer && page === '' && <EmptyListComponent />}
      {hasFailed && <LoadFailure onRefresh={retry} />}
    </HeaderWithTitleLayout>
  );
}

const styles = StyleSheet.create({ buttons: { flexDirection: 'row' } });
