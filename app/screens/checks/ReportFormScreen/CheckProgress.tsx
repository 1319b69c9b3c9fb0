import { StyleSheet, View } from 'react-native';

import { ProgressLine } from '@/components/loading/ProgressLine';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, fonts, spacing, widthRatio } from '@/theme';

import { getPercentage } from '../answers';

type Props = { total: number; part: number; text: string };

/** How many questions are answered. Stays in view. */
export const CheckProgress = ({ total, part, text }: Props) => (
  <View style={styles.bar}>
    <ProgressLine label={text} value={getPercentage(total, part)} />
    <ThemedText color={colors.darkCharcol} fontFamily={fonts.ltHeavy} fontSize="body">
      {text}
    </ThemedText>
  </View>
);

const styles = StyleSheet.create({
  bar: {
    gap: spacing(1.5),
    paddingHorizontal: widthRatio(5),
    paddingBottom: spacing(2),
    borderBottomWidth: 1,
    borderBottomColor: colors.lightGrey,
  },
});
