import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { urlConstants } from '@/constants/urlConstants';
import type { OfflineRequest } from '@/records/offlineRequest';
import { colors, fonts, gap, heightRatio, radius, shadows, spacing, widthRatio } from '@/theme';
import { writeDate } from '@/utils/dates';

export function OfflineRequestListItem({ item }: { item: OfflineRequest }) {
  const { url, formName, vehicle, madeAt, refused } = item;
  const kind = url === urlConstants.saveVehicleDefectReport ? 'Defect Report' : 'Offline Request';
  return (
    <View style={styles.card}>
      <ThemedText fontFamily={fonts.ltHeavy}>{vehicle ? `${kind} ${vehicle}` : kind}</ThemedText>
      {formName ? <ThemedText color={colors.textGrey}>Type: {formName}</ThemedText> : null}
      {madeAt !== undefined && (
        <ThemedText color={colors.textGrey}>{writeDate(new Date(madeAt), 'dd-MMM-yyyy HH:mm')}</ThemedText>
      )}
      {refused === undefined ? (
        <ThemedText fontFamily={fonts.ltHeavy}>Waiting</ThemedText>
      ) : (
        <ThemedText color={colors.red3} fontFamily={fonts.ltHeavy}>
          Refused: {refused}
        </ThemedText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: widthRatio(90),
    gap: gap.lines,
    padding: spacing(4),
    marginBottom: heightRatio(1.5),
    borderRadius: radius.field,
    backgroundColor: colors.white,
    ...shadows[3],
  },
});
