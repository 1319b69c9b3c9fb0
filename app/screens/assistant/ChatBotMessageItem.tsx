import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { images } from '@/assets/images';
import { Touchable } from '@/components/buttons/Touchable';
import { RatioImage } from '@/components/media/RatioImage';
import { ThemedText } from '@/components/text/ThemedText';
import { copyText } from '@/platform/clipboard';
import { useAppSelector } from '@/store/hooks';
import { activeUser } from '@/store/selectors';
import { colors, gap, globalStyles, radius, spacing, widthRatio } from '@/theme';

import { isSentence, type ChatbotMessage } from './answers';
import { CopyIcon } from './icons';
import { RenderTable } from './RenderTable';

/** A question at the right, or an answer at the left. */
export const ChatBotMessageItem = memo(function ChatBotMessageItem({ item }: { item: ChatbotMessage }) {
  const { message, fromUser } = item;
  const name = useAppSelector(state => activeUser(state)?.name);
  return (
    <View style={fromUser ? styles.question : styles.answer}>
      <View style={styles.line}>
        {!fromUser && <RatioImage source={images.chatBot.logo} resizeMode="contain" w={8} h={8} />}
        <View style={fromUser ? styles.box : styles.text}>
          {fromUser || isSentence(message, name) ? (
            <ThemedText color={colors.white}>{message}</ThemedText>
          ) : (
            <RenderTable string={message} />
          )}
        </View>
      </View>
      <Touchable
        accessibilityLabel="Copy"
        onPress={() => void copyText(message)}
        style={globalStyles.iconButton}
      >
        <CopyIcon width={5} height={5} />
      </Touchable>
    </View>
  );
});

const styles = StyleSheet.create({
  question: { alignItems: 'flex-end', alignSelf: 'flex-end', maxWidth: '80%' },
  answer: { alignItems: 'flex-start', width: '100%' },
  line: { flexDirection: 'row', gap: gap.words },
  box: {
    flexShrink: 1,
    padding: widthRatio(3),
    borderRadius: radius.card,
    backgroundColor: colors.aiThemeBgColor,
  },
  text: { flex: 1, paddingTop: spacing(1) },
});
