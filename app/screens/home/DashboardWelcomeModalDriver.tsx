import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { useAppSelector } from '@/store/hooks';
import { activeUser } from '@/store/selectors';
import { colors, fonts, heightRatio, spacing, widthRatio } from '@/theme';
import { todayInWords } from '@/utils/dates';

import { CommunityRoom, SwitchIcon, WelcomeFrame, WelcomePicture } from './WelcomeFrame';

/** The wide welcome card of drivers and managers, with today's date. */
export function DashboardWelcomeModalDriver() {
  const name = useAppSelector(state => activeUser(state)?.full_name);
  return (
    <WelcomeFrame style={styles.card} communityPlace={styles.community}>
      <WelcomePicture size={pictureSize} />
      <View style={styles.texts}>
        <ThemedText color={colors.lightGrey}>{todayInWords('long')}</ThemedText>
        <ThemedText color={colors.white} fontFamily={fonts.ltHeavy} fontSize={24} numberOfLines={2}>
          {name}
        </ThemedText>
        <CommunityRoom />
      </View>
      <SwitchIcon />
    </WelcomeFrame>
  );
}

const pictureSize = heightRatio(10);
const [gap, padding] = [spacing(4), spacing(3)];

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap,
    width: widthRatio(92),
    padding,
    borderRadius: widthRatio(4),
  },
  texts: { flex: 1, gap: spacing(1) },
  community: { left: padding + pictureSize + gap, bottom: padding },
});
