import { useEffect, useMemo, useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { useAppSelector } from '@/store/hooks';
import { activeUser } from '@/store/selectors';
import { colors, fonts, spacing, widthRatio } from '@/theme';

import type { ChatbotMessage } from './answers';
import { ChatBotMessageItem } from './ChatBotMessageItem';

const renderEntry = ({ item }: { item: ChatbotMessage }) => <ChatBotMessageItem item={item} />;

const Space = () => <View style={styles.space} />;

type Props = { data: ChatbotMessage[]; isErrorSocket: boolean };

/** The conversation. The list is inverted, so that it always begins at the newest entry. */
export function ChatBotMessageList({ data, isErrorSocket }: Props) {
  const list = useRef<FlatList<ChatbotMessage>>(null);
  const fullName = useAppSelector(state => activeUser(state)?.full_name);
  const newestFirst = useMemo(() => [...data].reverse(), [data]);
  useEffect(() => list.current?.scrollToOffset({ offset: 0 }), [data]);

  return (
    <FlatList
      ref={list}
      inverted
      data={newestFirst}
      renderItem={renderEntry}
      windowSize={5}
      // Not a `gap` of the content: that isn't measured with the rows, and the list would draw all of them.
      ItemSeparatorComponent={Space}
      keyExtractor={(_, index) => String(data.length - index)}
      showsVerticalScrollIndicator={false}
      ListFooterComponent={
        isErrorSocket ? null : (
          <ThemedText
            color={colors.aiheadingOnDark}
            fontFamily={fonts.ltbold}
            fontSize="title"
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
  // The list is inverted, so top and bottom are swapped.
  rows: {
    flexGrow: 1,
    justifyContent: 'flex-end',
    paddingTop: spacing(8),
    paddingHorizontal: widthRatio(4),
    paddingBottom: spacing(3),
  },
  heading: { marginBottom: spacing(2) },
  space: { height: spacing(2) },
});
