import { StyleSheet, View } from 'react-native';

import { images } from '@/assets/images';
import { Touchable } from '@/components/buttons/Touchable';
import { RatioImage } from '@/components/media/RatioImage';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, fonts, gap, thumb, widthRatio } from '@/theme';

import { BetaBadge } from './BetaBadge';
import { LeaveButton } from './LeaveButton';

/** The assistant's logo. It is a button if there is an `OnToggle`. */
export const ChatBotHeader = ({ OnToggle }: { OnToggle?: () => void }) => (
  <View style={styles.header}>
    <Touchable accessibilityLabel="About Ruvo" isDisabled={!OnToggle} onPress={OnToggle} style={styles.logo}>
      <RatioImage source={images.chatBot.logo} resizeMode="contain" w={10} h={10} />
    </Touchable>
    <ThemedText accessibilityRole="header" color={colors.white} fontFamily={fonts.ltbold} fontSize="heading">
      <ThemedText color={colors.aiheadingOnDark} fontFamily={fonts.ltbold} fontSize="heading">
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
  header: { flexDirection: 'row', alignItems: 'center', gap: gap.words, paddingHorizontal: widthRatio(4) },
  logo: { alignItems: 'center', justifyContent: 'center', minWidth: thumb, minHeight: thumb },
  end: { flex: 1, alignItems: 'flex-end' },
});
