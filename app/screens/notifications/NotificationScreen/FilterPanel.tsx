import { format } from 'date-fns';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { images } from '@/assets/images';
import { CollapsableContainer } from '@/components/layout/CollapsableContainer';
import { IconWidget } from '@/components/icons/IconWidget';
import { RatioImage } from '@/components/media/RatioImage';
import { ThemedText } from '@/components/text/ThemedText';
import { Touchable } from '@/components/buttons/Touchable';
import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { RangeCalendar } from '@/components/inputs/RangeCalendar';
import type { DayRange } from '@/components/inputs/RangeCalendar/range';
import { colors, fonts, heightRatio, radius, thumb, widthRatio } from '@/theme';

import { CustomCheckBox } from './CustomCheckBox';
import type { StatusFilter } from '.';

type Props = {
  isOpen: boolean;
  isLoading: boolean;
  /** Absent if it isn't known. */
  unreadCount?: number;
  status: StatusFilter;
  onStatus: (status: StatusFilter) => void;
  range: DayRange;
  onRange: (range: Required<DayRange>) => void;
  onClear: () => void;
  /** The user is being asked whether to mark all as read. */
  isMarkingAll: boolean;
  onMarkAll: () => void;
};

const labelOf = ({ start, end }: DayRange) =>
  start && end ? [start, end].map(day => format(day, 'd/MM/yyyy')).join('-') : 'Date Range';

/** Filters the notifications, and can mark all of them as read. */
export function FilterPanel(props: Props) {
  const { isOpen, isLoading, unreadCount, status, onStatus, range, onRange, onClear } = props;
  const [isCalendarOpen, setIsCalendarOpen] = useState(false);

  const choices = [
    { text: 'Read', value: 1 },
    { text: unreadCount === undefined ? 'Unread' : `Unread (${unreadCount})`, value: 0 },
  ] as const;

  return (
    <CollapsableContainer expanded={isOpen}>
      <View style={styles.panel}>
        {isLoading ? (
          <ActivityIndicator accessibilityLabel="Loading" color={colors.primary} style={styles.spinner} />
        ) : (
          <>
            <ThemedText fontFamily={fonts.ltHeavy} fontSize="small">
              Date Range
            </ThemedText>
            <View style={styles.row}>
              <Touchable
                accessibilityLabel={`Date Range, ${labelOf(range)}`}
                onPress={() => setIsCalendarOpen(true)}
                style={[styles.dates, { width: widthRatio(range.start ? 65 : 80) }]}
              >
                <RatioImage source={images.calender} w={5} h={5} tintColor={colors.primary} />
                <ThemedText fontSize="body" style={styles.label}>
                  {labelOf(range)}
                </ThemedText>
                <IconWidget name="chevron-down" size={3.5} />
              </Touchable>
              {range.start && (
                <ButtonWidget h={5} bg={colors.red3} onPress={onClear}>
                  Clear
                </ButtonWidget>
              )}
            </View>
            <View style={styles.row}>
              {choices.map(({ text, value }) => (
                <Choice
                  key={value}
                  text={text}
                  isChosen={status === value}
                  onPress={() => onStatus(status === value ? undefined : value)}
                />
              ))}
            </View>
            {Boolean(unreadCount) && (
              <Choice
                text={`Mark as read all ${unreadCount} notifications`}
                isChosen={props.isMarkingAll}
                onPress={props.onMarkAll}
              />
            )}
          </>
        )}
      </View>
      <RangeCalendar
        visible={isCalendarOpen}
        onClose={() => setIsCalendarOpen(false)}
        onRangeSelect={onRange}
        maxDateLimit={new Date()}
      />
    </CollapsableContainer>
  );
}

type ChoiceProps = { text: string; isChosen: boolean; onPress: () => void };

const Choice = ({ text, isChosen, onPress }: ChoiceProps) => (
  <CustomCheckBox
    key={String(isChosen)}
    text={text}
    color={colors.black}
    isChecked={isChosen}
    onChange={onPress}
  />
);

const styles = StyleSheet.create({
  panel: {
    justifyContent: 'center',
    gap: heightRatio(1.8),
    minHeight: heightRatio(17),
    paddingHorizontal: widthRatio(5),
    paddingVertical: heightRatio(1.8),
    backgroundColor: colors.primaryRGBA,
  },
  spinner: { alignSelf: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: widthRatio(6) },
  dates: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: widthRatio(2),
    minHeight: thumb,
    paddingHorizontal: widthRatio(3),
    borderRadius: radius.field,
    backgroundColor: colors.white,
  },
  label: { flex: 1 },
});
