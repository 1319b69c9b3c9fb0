import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { useAppSelector } from '@/store/hooks';
import { activeUser } from '@/store/selectors';
import { colors, fonts, gap, heightRatio, spacing, widthRatio } from '@/theme';

import { useTodayInWords } from './useTodayInWords';
import { SwitchIcon, WelcomeFrame, WelcomePicture } from './WelcomeFrame';

/** The wide welcome card of drivers and managers, with today's date. */
export function DashboardWelcomeModalDriver() {
  const name = useAppSelector(state => activeUser(state)?.full_name);
  const today = useTodayInWords('long');
  return (
    <WelcomeFrame style={styles.card} contentStyle={styles.content}>
      <WelcomePicture size={heightRatio(10)} />
      <View style={styles.texts}>
        <ThemedText color={colors.lightGrey}>{today}</ThemedText>
        <ThemedText color={colors.white} fontFamily={fonts.ltHeavy} fontSize="banner" numberOfLines={2}>
          {name}
        </ThemedText>
      </View>
      <SwitchIcon />
    </WelcomeFrame>
  );
}

const styles = StyleSheet.create({
  card: { width: widthRatio(92) },
  content: { flexDirection: 'row', gap: spacing(4) },
  texts: { flex: 1, gap: gap.lines },
});
