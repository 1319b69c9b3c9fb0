import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { urlConstants } from '@/constants/urlConstants';
import type { OfflineRequest } from '@/records/offlineRequest';
import { colors, fonts, heightRatio, shadows, spacing, widthRatio } from '@/theme';

export function OfflineRequestListItem({ item }: { item: OfflineRequest }) {
  const kind = item.url === urlConstants.saveVehicleDefectReport ? 'Defect Report' : 'Offline Request';
  return (
    <View style={styles.card}>
      <ThemedText fontFamily={fonts.ltHeavy}>
        {kind} <ThemedText color={colors.errorRed}>(In Queue)</ThemedText>
      </ThemedText>
      {item.formName ? <ThemedText color={colors.textGrey}>Type: {item.formName}</ThemedText> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: widthRatio(90),
    gap: spacing(1),
    padding: spacing(4),
    marginBottom: heightRatio(1.5),
    borderRadius: widthRatio(2),
    backgroundColor: colors.white,
    ...shadows[3],
  },
});
