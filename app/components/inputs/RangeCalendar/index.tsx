import FontAwesome5 from '@expo/vector-icons/FontAwesome5';
import { addMonths, format, setYear, startOfDay, startOfMonth } from 'date-fns';
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { images } from '@/assets/images';
import { ModalFrame } from '@/components/dialogs/ModalFrame';
import { RatioImage } from '@/components/media/RatioImage';
import { ThemedText } from '@/components/text/ThemedText';
import { Touchable } from '@/components/buttons/Touchable';
import { slideDuration, useSlide } from '@/hooks/useSlide';
import { colors, controlHeight, gap, globalStyles, radius, widthRatio } from '@/theme';

import { MonthGrid } from './MonthGrid';
import { rangeAfterPress, type DayRange } from './range';
import { YearList } from './YearList';

type Props = {
  visible: boolean;
  /** To hide the calendar. Called again once it has slid out, unless it was opened meanwhile. */
  onClose: () => void;
  /** Both ends are midnights. */
  onRangeSelect: (range: Required<DayRange>) => void;
  /** Days after this moment can't be chosen. */
  maxDateLimit?: Date;
  highlightColor?: string;
};

/** A calendar for a range of days. While hidden, it keeps the range and the month. */
export function RangeCalendar({
  visible,
  onClose,
  onRangeSelect,
  maxDateLimit,
  highlightColor = colors.lightGreen,
}: Props) {
  const [month, setMonth] = useState(() => startOfMonth(new Date()));
  const [range, setRange] = useState<DayRange>({});
  const [isYearListOpen, setIsYearListOpen] = useState(false);
  const position = useSlide(visible, 0);
  const translateY = position.interpolate({ inputRange: [0, 1], outputRange: [-200, 0] });

  const tellHidden = useEffectEvent(onClose);
  useEffect(() => {
    if (visible) return;
    const slidingOut = setTimeout(tellHidden, slideDuration);
    return () => clearTimeout(slidingOut);
  }, [visible]);

  const selectYear = (year: number) => {
    setMonth(setYear(month, year));
    setIsYearListOpen(false);
  };

  const selectToday = () => {
    const today = startOfDay(new Date());
    if (maxDateLimit && today > maxDateLimit) return;
    setRange({ start: today, end: today });
    setMonth(startOfMonth(today));
  };

  const confirmDates = () => {
    const { start, end = start } = range;
    if (!start || !end) return;
    // A single day is a whole range now: the next press must begin another one.
    setRange({ start, end });
    onRangeSelect({ start, end });
    onClose();
  };

  const turnTo = [
    { icon: 'chevron-left', label: 'Previous month', months: -1 },
    { icon: 'chevron-right', label: 'Next month', months: 1 },
  ];
  const actions = [
    { text: 'Clear', color: colors.errorRed, onPress: () => setRange({}) },
    { text: 'Today', color: colors.lightGreen, onPress: selectToday },
    { text: 'Done', color: colors.lightGreen, onPress: confirmDates, isDisabled: !range.start },
  ];

  return (
    <ModalFrame isVisible={visible} setIsVisible={onClose} veil="rgba(0, 0, 0, 0.5)" label="Choose dates">
      <Animated.View style={[styles.panel, { transform: [{ translateY }] }]}>
        <Touchable onPress={onClose} style={styles.close}>
          <ThemedText color={colors.errorRed}>Close</ThemedText>
        </Touchable>

        <View style={styles.header}>
          <Touchable
            aria-expanded={isYearListOpen}
            onPress={() => setIsYearListOpen(!isYearListOpen)}
            style={styles.month}
          >
            <View style={[styles.square, { backgroundColor: highlightColor }]}>
              <RatioImage source={images.calender} w={3} h={3} />
            </View>
            <ThemedText fontSize="heading">{format(month, 'MMMM yyyy')}</ThemedText>
          </Touchable>
          {turnTo.map(({ icon, label, months }) => (
            <Touchable
              key={icon}
              accessibilityLabel={label}
              onPress={() => setMonth(addMonths(month, months))}
              style={[styles.turn, { backgroundColor: highlightColor }]}
            >
              <FontAwesome5 name={icon} size={16} color={colors.white} />
            </Touchable>
          ))}
        </View>

        {isYearListOpen ? (
          <YearList shownYear={month.getFullYear()} highlightColor={highlightColor} onSelect={selectYear} />
        ) : (
          <>
            <MonthGrid
              month={month}
              range={range}
              maxDateLimit={maxDateLimit}
              highlightColor={highlightColor}
              onDayPress={day => setRange(rangeAfterPress(range, day))}
            />
            <View style={styles.footer}>
              {actions.map(({ text, color, onPress, isDisabled }) => (
                <Touchable key={text} isDisabled={isDisabled} onPress={onPress} style={styles.action}>
                  <ThemedText color={isDisabled ? colors.lightGrey : color}>{text}</ThemedText>
                </Touchable>
              ))}
            </View>
          </>
        )}
      </Animated.View>
    </ModalFrame>
  );
}

const styles = StyleSheet.create({
  panel: {
    width: widthRatio(94),
    paddingHorizontal: widthRatio(1.5),
    borderRadius: radius.card,
    backgroundColor: colors.white,
  },
  close: { height: controlHeight(5), alignItems: 'center', justifyContent: 'center' },
  header: { flexDirection: 'row', alignItems: 'center', gap: 10, height: controlHeight(6) },
  month: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: gap.words, height: '100%' },
  square: { padding: widthRatio(1.5), borderRadius: 6 },
  turn: { ...globalStyles.iconButton, borderRadius: 6 },
  footer: { flexDirection: 'row', height: controlHeight(6) },
  action: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
