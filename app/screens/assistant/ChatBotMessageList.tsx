import { useRef } from 'react';
import { FlatList, StyleSheet, View, type ScrollView } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { useAppSelector } from '@/store/hooks';
import { activeUser } from '@/store/selectors';
import { colors, fonts, spacing, widthRatio } from '@/theme';

import type { ChatbotMessage } from './answers';
import { ChatBotMessageItem } from './ChatBotMessageItem';

const renderEntry = ({ item }: { item: ChatbotMessage }) => <ChatBotMessageItem item={item} />;

const Space = () => <View style={styles.space} />;

type Props = { data: ChatbotMessage[]; isErrorSocket: boolean };

/** The transcript. It follows what is said. */
export function ChatBotMessageList({ data, isErrorSocket }: Props) {
  const list = useRef<FlatList<ChatbotMessage>>(null);
  const fullName = useAppSelector(state => activeUser(state)?.full_name);
  // The list itself would stop where it expects its end; the view that scrolls knows it.
  function scrollToEnd() {
    const view = list.current?.getScrollResponder() as unknown as ScrollView | undefined;
    view?.scrollToEnd({ animated: true });
  }

  return (
    <FlatList
      ref={list}
      data={data}
      renderItem={renderEntry}
      windowSize={5}
      // As a gap of the content it isn't measured with the rows, and the list draws all of them.
      ItemSeparatorComponent={Space}
      keyExtractor={({ message }, index) => `${message}${index}`}
      showsVerticalScrollIndicator={false}
      onContentSizeChange={scrollToEnd}
      ListHeaderComponent={
        isErrorSocket ? null : (
          <ThemedText
            color={colors.aiheadingOnDark}
            fontFamily={fonts.ltbold}
            fontSize={20}
            style={styles.heading}
          >
            {`${fullName ?? ''} What can I help you with?`.trim()}
          </ThemedText>
        )
      }
      contentContainerStyle={styles.rows}
    />
  );
}

const styles = StyleSheet.create({
  rows: {
    paddingTop: spacing(3),
    paddingHorizontal: widthRatio(4),
    paddingBottom: spacing(8),
  },
  heading: { marginBottom: spacing(2) },
  space: { height: spacing(2) },
});
