import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { useAppSelector } from '@/store/hooks';
import { activeUser } from '@/store/selectors';
import { colors, fonts, gap, shadows, spacing, widthRatio } from '@/theme';

import { SwitchIcon, WelcomeFrame, WelcomePicture } from './WelcomeFrame';

/** The narrow welcome card of installers. */
export function DashboardWelcomeModal() {
  const name = useAppSelector(state => activeUser(state)?.full_name);
  return (
    <WelcomeFrame style={styles.card} contentStyle={styles.content}>
      <ThemedText color={colors.lightGrey}>Welcome</ThemedText>
      <WelcomePicture size={widthRatio(20)} />
      <ThemedText color={colors.white} fontFamily={fonts.ltHeavy} fontSize="title" textAlign="center">
        {name}
      </ThemedText>
      <View style={styles.corner}>
        <SwitchIcon />
      </View>
    </WelcomeFrame>
  );
}

const styles = StyleSheet.create({
  card: { ...shadows[3], width: widthRatio(67) },
  content: { gap: gap.words },
  corner: { position: 'absolute', top: spacing(3), right: spacing(3) },
});
