import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { CalendarIcon } from '@/components/icons';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, radius, thumb, widthRatio } from '@/theme';

type Props = {
  /** The days, or what stands there before any are chosen. */
  text: string;
  isChosen: boolean;
  /** Opens a `RangeCalendar`. */
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

/** The field that shows a range of days. */
export const RangeField = ({ text, isChosen, onPress, style }: Props) => (
  <Touchable accessibilityLabel={`Dates, ${text}`} onPress={onPress} style={[styles.field, style]}>
    <ThemedText color={isChosen ? colors.black : colors.textGrey}>{text}</ThemedText>
    <CalendarIcon width={5} height={5} />
  </Touchable>
);

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: thumb,
    paddingHorizontal: widthRatio(3),
    borderWidth: 1,
    borderColor: colors.outline,
    borderRadius: radius.field,
  },
});
