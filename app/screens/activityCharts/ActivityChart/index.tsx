import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { VectorIconBtn } from '@/components/buttons/VectorIconBtn';
import { RangeCalendar } from '@/components/inputs/RangeCalendar';
import type { DayRange } from '@/components/inputs/RangeCalendar/range';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { EmptyListComponent } from '@/components/lists/EmptyListComponent';
import { LoadFailure } from '@/components/lists/LoadFailure';
import { useAnswer } from '@/hooks/useAnswer';
import { useOwnRoute } from '@/hooks/useOwnRoute';
import type { ScreenProps, screens } from '@/navigation';
import { showAlert } from '@/platform/dialogs';
import { WebPage } from '@/platform/WebPage';
import type { ActivityChart as ChartRecord } from '@/records/activityChart';
import { useAppSelector } from '@/store/hooks';
import { activeCompany } from '@/store/selectors';
import { colors, widthRatio } from '@/theme';
import { truncateText } from '@/utils/texts';

import { fetchChart, nothingFound, type ChartKind } from '../fetchChart';
import { activityChartPage } from './activityChartPage';

export const DriverActivityChart = ({ route }: ScreenProps<typeof screens.driverActivityChart>) => (
  <ActivityChart type="Driver" first={route.params} />
);
export const VehicleActivityChart = ({ route }: ScreenProps<typeof screens.vehicleActivityChart>) => (
  <ActivityChart type="Vehicle" first={route.params} />
);

const failureTitle = { Driver: 'Alert', Vehicle: 'Error' };

/** The activity of a driver or vehicle on some days. Other days can be chosen. */
function ActivityChart({ type, first }: { type: ChartKind; first: ChartRecord }) {
  const company = useAppSelector(activeCompany)?.company_name;
  const own = useOwnRoute();
  const [chart, setChart] = useState<ChartRecord | undefined>(first);
  const [range, setRange] = useState<Required<DayRange>>();
  const [isLandscape, setIsLandscape] = useState(false);
  const [isCalendarOpen, setIsCalendarOpen] = useState(false);
  const library = useAnswer(true, async () => (await import('echarts/dist/echarts.min.js')).text);

  const show = useEffectEvent((found: ChartRecord | undefined) => {
    setRange(undefined);
    // If nothing was found, the chart of a vehicle stays, that of a driver doesn't.
    if (found || type === 'Driver') setChart(found);
    if (!found && own.isFocused()) showAlert(...nothingFound[type]);
  });
  const sayFailed = useEffectEvent(() => {
    setRange(undefined);
    if (own.isFocused()) showAlert(failureTitle[type], 'Failed to load data');
  });
  useEffect(() => {
    if (!range) return;
    let isAwaited = true;
    fetchChart(type, company, first.apiParam, range).then(
      found => isAwaited && show(found),
      () => isAwaited && sayFailed(),
    );
    // Other days were chosen meanwhile, or the screen was left.
    return () => {
      isAwaited = false;
    };
  }, [range, type, company, first.apiParam]);

  const page = useMemo(
    () => library.answer && chart && activityChartPage({ library: library.answer, type, chart, isLandscape }),
    [library.answer, type, chart, isLandscape],
  );
  const name = type === 'Driver' ? first.name.replace('_', ' ') : first.name;

  return (
    <HeaderWithTitleLayout
      title={truncateText(name, 15)}
      isLoader={Boolean(range) || library.isLoading}
      rightComponent={
        <View style={styles.buttons}>
          <VectorIconBtn
            {...iconLook}
            name="screen-rotation"
            accessibilityLabel="Turn"
            onPress={() => setIsLandscape(!isLandscape)}
          />
          <VectorIconBtn
            {...iconLook}
            name="calendar-month"
            accessibilityLabel="Dates"
            onPress={() => setIsCalendarOpen(true)}
          />
        </View>
      }
    >
      {library.hasFailed && <LoadFailure onRefresh={library.retry} />}
      {!chart && !range && <EmptyListComponent />}
      {page && (
        <View style={styles.page}>
          <WebPage label="Activity chart" html={page} isScrollable={false} />
        </View>
      )}
      <RangeCalendar
        visible={isCalendarOpen}
        onClose={() => setIsCalendarOpen(false)}
        onRangeSelect={setRange}
        maxDateLimit={new Date()}
      />
    </HeaderWithTitleLayout>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: widthRatio(4) },
  page: { flex: 1 },
});

const iconLook = { iconType: 'MaterialCommunityIcons', size: 6, color: colors.black } as const;
