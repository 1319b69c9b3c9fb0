import { Image, ScrollView, StyleSheet, View } from 'react-native';

import { VectorIconBtn } from '@/components/buttons/VectorIconBtn';
import { ThemedText } from '@/components/text/ThemedText';
import { navigate, socialScreens } from '@/navigation';
import { colors, fonts, gap, heightRatio, thumb, widthRatio } from '@/theme';

import { socialImages } from '../assets/socialImages';

/** Greets whoever isn't signed in. Light even in dark mode. */
export const WellcomeScreenSocial = () => (
  <View style={styles.page}>
    <Image source={socialImages.eclipse} style={[styles.arc, styles.top]} />
    <Image source={socialImages.eclipseBottom} style={[styles.arc, styles.bottom]} />
    <ScrollView contentContainerStyle={styles.content}>
      <Image source={socialImages.welcomeImage} resizeMode="contain" style={styles.picture} />
      <View style={styles.texts}>
        <ThemedText
          accessibilityRole="header"
          color={colors.primary}
          fontFamily={fonts.ltHeavy}
          fontSize={26}
        >
          {"Beyond the Miles,\nThere's a Community"}
        </ThemedText>
        <ThemedText color={colors.textGrey} mt={1}>
          {"Drive your future forward.\nJoin the road's most connected network."}
        </ThemedText>
        <VectorIconBtn
          accessibilityLabel="Continue"
          name="arrow-forward"
          iconType="Ionicons"
          size={8}
          color={colors.white}
          onPress={() => navigate(socialScreens.login)}
          style={styles.next}
        />
      </View>
    </ScrollView>
  </View>
);

const arcSide = widthRatio(38);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  arc: { position: 'absolute', width: arcSide, height: arcSide },
  top: { top: 0, right: 0 },
  bottom: { bottom: 0, left: 0 },
  content: { flexGrow: 1, justifyContent: 'space-between', alignItems: 'center', gap: gap.blocks },
  picture: { width: widthRatio(90), height: heightRatio(40), marginTop: heightRatio(10) },
  texts: { width: widthRatio(90), marginBottom: heightRatio(7) },
  next: {
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'flex-end',
    width: thumb + 12,
    height: thumb + 12,
    marginTop: heightRatio(1),
    backgroundColor: colors.lightGreen,
  },
});
