import { Image, StyleSheet, View } from 'react-native';

import { images } from '@/assets/images';
import { Touchable } from '@/components/buttons/Touchable';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, fonts, spacing, widthRatio } from '@/theme';

import { CircleWaveAnimation } from './CircleWaveAnimation';

type Props = { onCloseSpeechIcon: () => void; textForVoice: string };

/** Shows that the assistant is listening and, on iPhones, what it has heard so far. */
export const ChatBotListening = ({ onCloseSpeechIcon, textForVoice }: Props) => (
  <View style={styles.layer}>
    <ThemedText color={colors.white} fontFamily={fonts.poppins} fontSize="title">
      <ThemedText color={colors.aiSeaGreen} fontFamily={fonts.poppins} fontSize="title">
        RUVO
      </ThemedText>
      , Listening...
    </ThemedText>
    <ThemedText color={colors.aiheadingOnDark} fontFamily={fonts.poppins} textAlign="center">
      {textForVoice}
    </ThemedText>
    <CircleWaveAnimation />
    <Touchable accessibilityLabel="Close" onPress={onCloseSpeechIcon}>
      <Image source={images.chatBot.voiceAnimator} resizeMode="contain" style={styles.voice} />
    </Touchable>
  </View>
);

const styles = StyleSheet.create({
  layer: {
    alignItems: 'center',
    gap: spacing(4),
    paddingVertical: spacing(5),
    paddingHorizontal: widthRatio(5),
    backgroundColor: colors.voice_background,
  },
  voice: { width: widthRatio(60), height: widthRatio(16) },
});
