import { StyleSheet } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { colors, fonts, hitSlop, thumb } from '@/theme';

import { Touchable } from './Touchable';

type Props = { text: string; onPress: () => void };

/** A heavy text that is a button, no wider than its words. */
export const LinkButton = ({ text, onPress }: Props) => (
  <Touchable hitSlop={hitSlop} onPress={onPress} style={styles.link}>
    <ThemedText color={colors.primary} fontFamily={fonts.ltHeavy}>
      {text}
    </ThemedText>
  </Touchable>
);

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: thumb },
});
