import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { fonts, thumb } from '@/theme';

import { SocialText } from './SocialText';

type Props = { question: string; text: string; onPress: () => void };

/** Below the sign-in form, the way to the sign-up, and the reverse. */
export const SocialLink = ({ question, text, onPress }: Props) => (
  <View style={styles.line}>
    <SocialText>{question}</SocialText>
    <Touchable onPress={onPress} style={styles.link}>
      <SocialText color="good" fontFamily={fonts.ltHeavy} fontSize="name">
        {text}
      </SocialText>
    </Touchable>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
  link: { justifyContent: 'center', minHeight: thumb, paddingHorizontal: 6 },
});
