import { startOfDay } from 'date-fns';
import { StyleSheet, View } from 'react-native';

import { LinkButton } from '@/components/buttons/LinkButton';
import { ResultsSheet } from '@/components/dialogs/ResultsSheet';
import { DateTimeInputWidget } from '@/components/inputs/DateTimeInputWidget';
import { toasting } from '@/platform/toasts';
import { widthRatio } from '@/theme';

export type Dates = { start?: Date; end?: Date };

type Props = {
  isOpen: boolean;
  close: () => void;
  dates: Dates;
  onChange: (dates: Dates) => void;
  /** Loads the list for the chosen dates. */
  onShow: () => void;
};

const labels = { start: 'Start Date', end: 'End Date' };

/** Filters customers by the date on which they were added. Every later load uses the dates, too. */
export function DateSheet({ isOpen, close, dates, onChange, onShow }: Props) {
  function show() {
    const { start, end } = dates;
    if (!start || !end) return toasting.showToast('Please select date ranges');
    if (startOfDay(start) > startOfDay(end))
      return toasting.showToast('Start Date must be less then or equal to the end date');
    onShow();
  }

  function clear() {
    onChange({});
    onShow();
  }

  return (
    <ResultsSheet
      heading="Please select your date range"
      isOpen={isOpen}
      close={close}
      showText="Show Results"
      onShow={show}
    >
      <View style={styles.dates}>
        {(['start', 'end'] as const).map(key => (
          <DateTimeInputWidget
            key={key}
            mode="date"
            label={labels[key]}
            placeholder={labels[key]}
            width={42}
            maximumDate={new Date()}
            selectedDate={dates[key]}
            onChangeText={day => onChange({ ...dates, [key]: day })}
          />
        ))}
      </View>
      <LinkButton text="Clear Dates" onPress={clear} />
    </ResultsSheet>
  );
}

const styles = StyleSheet.create({ dates: { flexDirection: 'row', gap: widthRatio(4) } });
