import { StyleSheet, View } from 'react-native';

import { images } from '@/assets/images';
import { Touchable } from '@/components/buttons/Touchable';
import { RatioImage } from '@/components/media/RatioImage';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, fonts, spacing, thumb, widthRatio } from '@/theme';

import { BetaBadge } from './BetaBadge';
import { LeaveButton } from './LeaveButton';

/** The assistant's logo. It is a button if there is an `OnToggle`. */
export const ChatBotHeader = ({ OnToggle }: { OnToggle?: () => void }) => (
  <View style={styles.header}>
    <Touchable accessibilityLabel="About Ruvo" isDisabled={!OnToggle} onPress={OnToggle} style={styles.logo}>
      <RatioImage source={images.chatBot.logo} resizeMode="contain" w={10} h={10} />
    </Touchable>
    <ThemedText accessibilityRole="header" color={colors.white} fontFamily={fonts.ltbold} fontSize={18}>
      <ThemedText color={colors.aiheadingOnDark} fontFamily={fonts.ltbold} fontSize={18}>
        RUVO
      </ThemedText>{' '}
      V0.1
    </ThemedText>
    <BetaBadge />
    <View style={styles.end}>
      <LeaveButton />
    </View>
  </View>
);

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing(2), paddingHorizontal: widthRatio(4) },
  logo: { alignItems: 'center', justifyContent: 'center', minWidth: thumb, minHeight: thumb },
  end: { flex: 1, alignItems: 'flex-end' },
});
