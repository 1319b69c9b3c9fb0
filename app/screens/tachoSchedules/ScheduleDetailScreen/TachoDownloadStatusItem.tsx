import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import type { TachoScheduleStatus } from '@/records/tachoSchedule';
import { colors, fonts, gap, heightRatio, radius, widthRatio } from '@/theme';

const grey = '159, 166, 178';
const red = '220, 53, 69';

/** Colours by `download_status`. Others are grey. */
const hues: Record<number, string> = {
  3: '59, 113, 202',
  4: '84, 180, 211',
  6: '228, 161, 27',
  7: '25, 135, 84',
  8: red,
  9: red,
};

type Props = {
  item: TachoScheduleStatus;
  /** Index in the whole list. */
  index: number;
};

/** One entry in the history of a schedule, beside the line at the left. */
export function TachoDownloadStatusItem({ item, index }: Props) {
  const hue = hues[item.download_status ?? 0] ?? grey;
  return (
    <View style={[styles.entry, { borderLeftColor: `rgb(${hue})` }]}>
      <ThemedText color={colors.darkCharcol} fontFamily={fonts.ltHeavy}>
        {index + 1}
      </ThemedText>
      <View style={[styles.box, { backgroundColor: `rgba(${hue}, 0.4)` }]}>
        <ThemedText color={colors.darkCharcol} fontFamily={fonts.ltHeavy} fontSize="lead">
          {item.download_status_attr}
        </ThemedText>
        <ThemedText color={colors.darkCharcol} fontSize="small">
          Description: {item.description_attr}
        </ThemedText>
        <ThemedText color={colors.darkCharcol} fontSize="small">
          Date Time: {item.datetime_attr}
        </ThemedText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  entry: {
    width: widthRatio(92),
    gap: gap.lines,
    paddingLeft: widthRatio(3),
    paddingVertical: heightRatio(0.8),
    borderLeftWidth: 3,
  },
  box: { gap: gap.lines, padding: widthRatio(3), borderRadius: radius.card },
});
