import { StyleSheet, View } from 'react-native';

import { IconWidget } from '@/components/icons/IconWidget';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, fonts, gap } from '@/theme';

/** Points up to the picker. Without it, the empty cards would read as if there were no documents at all. */
export const Prompt = ({ text }: { text: string }) => (
  <View style={styles.prompt}>
    <IconWidget name="arrow-up" size={4} color={colors.primary} />
    <ThemedText color={colors.primary} fontFamily={fonts.ltHeavy} fontSize="lead">
      {text}
    </ThemedText>
  </View>
);

const styles = StyleSheet.create({
  prompt: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: gap.words,
    marginBottom: gap.rows,
  },
});
