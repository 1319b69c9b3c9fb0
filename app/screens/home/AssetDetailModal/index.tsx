import Feather from '@expo/vector-icons/Feather';
import { format } from 'date-fns';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';

import { BackChevronIcon } from '@/components/icons';
import { ThemedText } from '@/components/text/ThemedText';
import { DatePickerField } from '@/components/inputs/DatePickerField';
import { IconBox } from '@/components/icons/IconBox';
import { FullScreenLoader } from '@/components/loading/FullScreenLoader';
import { LogoLoader } from '@/components/loading/LogoLoader';
import { LoadFailure } from '@/components/lists/LoadFailure';
import { useLoadAttempts } from '@/hooks/useLoadAttempts';
import { goBack, screens, type ScreenProps } from '@/navigation';
import { FleetMap } from '@/platform/FleetMap';
import { WebPage, type WebPageHandle } from '@/platform/WebPage';
import { useAppSelector } from '@/store/hooks';
import { activeCompany } from '@/store/selectors';
import { colors, fonts, gap, heightRatio, radius, shadows, spacing, widthRatio } from '@/theme';
import { scriptLiteral } from '@/utils/scriptLiteral';

import { home } from '../regions';
import { AssetSheet, lowestSnapPoint } from './AssetSheet';
import { dayOfPage, dayPage, livePage } from './mapPages';
import { useTachoRecord } from './useTachoRecord';

/** One vehicle of the fleet: where it is or was on a map, and a sheet with details. */
export function AssetDetailModal({ route }: ScreenProps<typeof screens.main.assetDetailModal>) {
  const { item, isLive, isHideDate } = route.params;
  const registration = item.vehicle_number;
  const companyId = useAppSelector(state => activeCompany(state)?.id);
  const [selectedDate, setSelectedDate] = useState(() => new Date());
  const [isPageLoading, setIsPageLoading] = useState(false);
  const [isPageMissing, setIsPageMissing] = useState(false);
  const tacho = useTachoRecord(registration);
  const page = useRef<WebPageHandle>(null);
  const sheetEdge = useSharedValue(heightRatio(100 - lowestSnapPoint));
  const mapHeight = useAnimatedStyle(() => ({ height: 90 + 1.05 * sheetEdge.value }));
  const shownDay = format(selectedDate, 'dd-MM-yyyy');
  const address = isLive ? livePage(companyId, registration) : dayPage(companyId, registration, shownDay);
  const map = useLoadAttempts(address);

  function changeDate(date: Date) {
    // Needed even if the address stays the same: the user may have turned the page to another day by its own buttons.
    page.current?.reload();
    const nextPage = dayPage(companyId, registration, format(date, 'yyyy-MM-dd'));
    page.current?.runScript(`window.location.href = ${scriptLiteral(nextPage)}`);
    setSelectedDate(date);
  }

  function followPage(address: string) {
    const day = dayOfPage(address);
    if (!day) return;
    setIsPageLoading(true);
    setSelectedDate(day);
  }

  return (
    <View style={styles.screen}>
      <Animated.View style={mapHeight}>
        {isPageMissing ? (
          <FleetMap initialRegion={home} />
        ) : map.hasFailed ? (
          <LoadFailure title="The map could not be loaded" onRefresh={map.retry} />
        ) : (
          <WebPage
            key={map.count}
            ref={page}
            label={`Map of ${registration}`}
            address={address}
            loading={<LogoLoader />}
            onLoadStart={followPage}
            onTitle={title => title === 'Not Found' && setIsPageMissing(true)}
            onLoadEnd={() => setIsPageLoading(false)}
            onError={map.fail}
          />
        )}
      </Animated.View>
      <View pointerEvents="box-none" style={styles.bar}>
        <IconBox accessibilityLabel="Back" size={12} onPress={goBack} style={styles.raised}>
          <BackChevronIcon width={5} height={5} />
        </IconBox>
        {!isHideDate && (
          <DatePickerField
            mode="date"
            date={selectedDate}
            maximumDate={new Date()}
            onPick={changeDate}
            accessibilityLabel={`Day, ${shownDay}`}
            style={[styles.raised, styles.date]}
          >
            <Feather aria-hidden name="calendar" size={18} color={colors.primary} />
            <ThemedText color={colors.primary} fontFamily={fonts.ltHeavy} fontSize="lead">
              {shownDay}
            </ThemedText>
          </DatePickerField>
        )}
      </View>
      <AssetSheet vehicle={item} selectedDate={selectedDate} tacho={tacho} edge={sheetEdge} />
      {(tacho.isLoading || isPageLoading) && !isPageMissing && <LoadingCover />}
    </View>
  );
}

const longestWait = 30_000;

/** Disappears after a while, so that a page that never loads locks nobody in. */
function LoadingCover() {
  const [isVisible, setIsVisible] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsVisible(false), longestWait);
    return () => clearTimeout(timer);
  }, []);
  return <FullScreenLoader visible={isVisible} />;
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: colors.gray },
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: widthRatio(4),
    paddingVertical: spacing(2),
  },
  raised: { ...shadows[3], borderWidth: 0, borderRadius: radius.field, backgroundColor: colors.white },
  date: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: gap.words,
    height: widthRatio(12),
    paddingHorizontal: spacing(4),
  },
});
