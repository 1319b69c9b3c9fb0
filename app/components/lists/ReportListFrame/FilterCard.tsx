import { useState, type PropsWithChildren, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { AutoHeightModalLayout } from '@/components/dialogs/AutoHeightModalLayout';
import { RangeCalendar } from '@/components/inputs/RangeCalendar';
import type { DayRange } from '@/components/inputs/RangeCalendar/range';
import { RangeField } from '@/components/inputs/RangeField';
import { colors, gap, thumb, widthRatio } from '@/theme';

type Props = PropsWithChildren<{
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  range: DayRange;
  onRangeSelect: (range: Required<DayRange>) => void;
  /** How the range of days is written; by default as the device writes days. */
  labelDay?: (day: Date) => string;
  /** Further pickers below the dates. */
  below?: ReactNode;
  /** Something is chosen, so it can be submitted or cleared. */
  hasChoice: boolean;
  onSubmit: () => void;
  onClear: () => void;
}>;

const asDevice = (day: Date) => day.toLocaleDateString();

const labelOf = ({ start, end = start }: DayRange, labelDay: (day: Date) => string) =>
  start && end ? `${labelDay(start)} - ${labelDay(end)}` : '__/__/____ - __/__/____';

/** The card with the filters of a list: pickers as its children, and a range of days. Closing it keeps what was chosen. */
export function FilterCard({
  isVisible,
  setIsVisible,
  range,
  onRangeSelect,
  labelDay = asDevice,
  below,
  hasChoice,
  onSubmit,
  onClear,
  children,
}: Props) {
  const [isCalendarOpen, setIsCalendarOpen] = useState(false);

  return (
    <AutoHeightModalLayout isVisible={isVisible} setIsVisible={setIsVisible}>
      <View style={styles.card}>
        {children}
        <RangeField
          text={labelOf(range, labelDay)}
          isChosen={range.start !== undefined}
          onPress={() => setIsCalendarOpen(true)}
          style={styles.dates}
        />
        {below}
        <View style={styles.buttons}>
          <ButtonWidget {...buttonLook} isDisabled={!hasChoice} onPress={onSubmit}>
            Submit
          </ButtonWidget>
          {hasChoice && (
            <ButtonWidget {...buttonLook} bg={colors.errorRed} onPress={onClear}>
              Clear
            </ButtonWidget>
          )}
        </View>
      </View>
      <RangeCalendar
        visible={isCalendarOpen}
        onClose={() => setIsCalendarOpen(false)}
        onRangeSelect={onRangeSelect}
        maxDateLimit={new Date()}
      />
    </AutoHeightModalLayout>
  );
}

const styles = StyleSheet.create({
  card: { width: widthRatio(90), alignItems: 'center', gap: gap.blocks, padding: widthRatio(5) },
  dates: { width: widthRatio(80) },
  buttons: { flexDirection: 'row', gap: widthRatio(4), width: widthRatio(80) },
  button: { flex: 1, minHeight: thumb },
});

const buttonLook = { fontSize: 15, borderRadius: 3, style: styles.button };
