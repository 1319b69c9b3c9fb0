import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { BaseSwitch } from '@/components/inputs/BaseSwitch';
import { spacing } from '@/theme';

type Props = { text: string; answer?: boolean | null; onAnswer: (answer: boolean) => void };

/** A question of a reading that is answered by yes or no. */
export const SwitchQuestion = ({ text, answer, onAnswer }: Props) => (
  <View style={styles.question}>
    <ThemedText fontSize={17} style={styles.words}>
      {text}
    </ThemedText>
    <BaseSwitch accessibilityLabel={text} isSelected={answer} setIsSelected={onAnswer} />
  </View>
);

const styles = StyleSheet.create({
  question: { flexDirection: 'row', alignItems: 'center', gap: spacing(3) },
  words: { flex: 1 },
});
