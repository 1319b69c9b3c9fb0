import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, View } from 'react-native';

import { images } from '@/assets/images';
import { Touchable } from '@/components/buttons/Touchable';
import { RatioImage } from '@/components/media/RatioImage';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, fonts, gap, spacing, widthRatio } from '@/theme';

import { ChatBotHeader } from './ChatBotHeader';

/** A red that can be read on the dark page. */
const red = '#FF9C85';

/** Covers the assistant while it can't be reached. A press tries again. */
export const ChatBotNoInternet = ({ OnPress }: { OnPress: () => void }) => (
  <LinearGradient colors={['#411523', '#040B17']} style={styles.page}>
    <ChatBotHeader />
    <Touchable accessibilityLabel="Refresh" onPress={OnPress} style={styles.block}>
      <Image source={images.chatBot.errorAnimation} resizeMode="contain" style={styles.animation} />
      <View style={styles.line}>
        <RatioImage source={images.noInternet} resizeMode="contain" w={9} h={9} />
        <ThemedText color={colors.white} fontFamily={fonts.ltbold} fontSize="banner">
          No Internet Access
        </ThemedText>
      </View>
      <ThemedText color={red} textAlign="center">
        RUVO needs internet to think , consider checking your internet
      </ThemedText>
    </Touchable>
    <ThemedText color={red} textAlign="center">
      reconnecting.....
    </ThemedText>
  </LinearGradient>
);

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, paddingTop: spacing(2), paddingBottom: spacing(10) },
  block: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: gap.parts,
    paddingHorizontal: widthRatio(8),
  },
  animation: { width: widthRatio(60), height: widthRatio(60) },
  line: { flexDirection: 'row', alignItems: 'center', gap: gap.words },
});
