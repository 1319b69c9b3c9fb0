import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { useAppSelector } from '@/store/hooks';
import { activeUser } from '@/store/selectors';
import { colors, fonts, shadows, spacing, widthRatio } from '@/theme';

import { CommunityRoom, SwitchIcon, WelcomeFrame, WelcomePicture } from './WelcomeFrame';

/** The narrow welcome card of installers. */
export function DashboardWelcomeModal() {
  const name = useAppSelector(state => activeUser(state)?.full_name);
  return (
    <WelcomeFrame style={styles.card} communityPlace={styles.community}>
      <ThemedText color={colors.lightGrey}>Welcome</ThemedText>
      <WelcomePicture size={widthRatio(20)} />
      <ThemedText color={colors.white} fontFamily={fonts.ltHeavy} fontSize={20} textAlign="center">
        {name}
      </ThemedText>
      <CommunityRoom />
      <View style={styles.corner}>
        <SwitchIcon />
      </View>
    </WelcomeFrame>
  );
}

const padding = widthRatio(3.5);

const styles = StyleSheet.create({
  card: {
    ...shadows[3],
    alignItems: 'center',
    gap: spacing(2),
    width: widthRatio(67),
    padding,
    borderRadius: widthRatio(4),
  },
  community: { alignSelf: 'center', bottom: padding },
  corner: { position: 'absolute', top: spacing(3), right: spacing(3) },
});
