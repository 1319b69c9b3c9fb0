import { StyleSheet } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { colors, fonts, thumb } from '@/theme';

import { Touchable } from './Touchable';

type Props = { text: string; onPress: () => void };

/** For short words. Above and below there is room enough, and something else may stand there. */
const besideWords = { left: 10, right: 10 };

/** A heavy text that is a button, no wider than its words. */
export const LinkButton = ({ text, onPress }: Props) => (
  <Touchable hitSlop={besideWords} onPress={onPress} style={styles.link}>
    <ThemedText color={colors.primary} fontFamily={fonts.ltHeavy}>
      {text}
    </ThemedText>
  </Touchable>
);

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: thumb },
});
