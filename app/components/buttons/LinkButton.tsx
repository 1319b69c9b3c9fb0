import { StyleSheet } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { colors, fonts, thumb } from '@/theme';

import { Touchable } from './Touchable';

type Props = { text: string; onPress: () => void };

/** Heavy words that can be pressed, as wide as they are. */
export const LinkButton = ({ text, onPress }: Props) => (
  <Touchable onPress={onPress} style={styles.link}>
    <ThemedText color={colors.primary} fontFamily={fonts.ltHeavy}>
      {text}
    </ThemedText>
  </Touchable>
);

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: thumb },
});
