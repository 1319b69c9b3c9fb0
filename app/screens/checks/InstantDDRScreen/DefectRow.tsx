import { Image, StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { VectorIconBtn } from '@/components/buttons/VectorIconBtn';
import type { InstantDefectItem } from '@/records/checks';
import { colors, fonts, gap, globalStyles, radius, shadows, spacing, widthRatio } from '@/theme';

type Props = {
  number: number;
  defect: InstantDefectItem;
  onEdit: () => void;
  onDelete: () => void;
};

/** A defect of the report. */
export const DefectRow = ({ number, defect, onEdit, onDelete }: Props) => (
  <View style={styles.card}>
    <View style={styles.number}>
      <ThemedText color={colors.white} fontFamily={fonts.ltHeavy}>
        {number}
      </ThemedText>
    </View>
    {defect.image && <Image source={{ uri: defect.image }} style={styles.photo} />}
    <View style={styles.texts}>
      <ThemedText color={colors.red3} fontFamily={fonts.ltHeavy} numberOfLines={1}>
        {defect.question}
      </ThemedText>
      <ThemedText color={colors.textGrey} fontSize="body" numberOfLines={2}>
        {defect.answer}
      </ThemedText>
    </View>
    <VectorIconBtn
      name="pen"
      accessibilityLabel={`Edit defect ${number}`}
      onPress={onEdit}
      style={globalStyles.iconButton}
    />
    <VectorIconBtn
      name="trash-alt"
      color={colors.red3}
      accessibilityLabel={`Delete defect ${number}`}
      onPress={onDelete}
      style={globalStyles.iconButton}
    />
  </View>
);

const numberSize = widthRatio(8);

const styles = StyleSheet.create({
  card: {
    ...shadows[2],
    flexDirection: 'row',
    alignItems: 'center',
    gap: gap.parts,
    width: widthRatio(92),
    minHeight: 72,
    paddingVertical: spacing(3),
    paddingLeft: spacing(3),
    paddingRight: spacing(1),
    borderRadius: radius.card,
    backgroundColor: colors.white,
  },
  number: {
    alignItems: 'center',
    justifyContent: 'center',
    width: numberSize,
    height: numberSize,
    borderRadius: numberSize / 2,
    backgroundColor: colors.lightGreen,
  },
  photo: { width: widthRatio(13), height: widthRatio(13), borderRadius: radius.field },
  texts: { flex: 1, gap: 2 },
});
