import type { PropsWithChildren, ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { RefreshIcon } from '@/components/icons';
import { AboveKeyboard } from '@/components/layout/AboveKeyboard';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { PagedList } from '@/components/lists/PagedList';
import { LogoLoader } from '@/components/loading/LogoLoader';
import type { PagedRows } from '@/hooks/usePagedList';
import { colors, hitSlop, widthRatio } from '@/theme';

type Props<Message> = PropsWithChildren<{
  title?: string;
  /** Of `useChatThread`. */
  messages: PagedRows<Message>;
  /** Keep the function the same from one drawing to the next. */
  renderMessage: (message: Message) => ReactElement;
}>;

/** A chat, its newest message at the bottom. What stands below it are the children: a `ChatInputBar`, where one may write. */
export const ChatThread = <Message,>({ title, messages, renderMessage, children }: Props<Message>) => (
  <HeaderWithTitleLayout
    title={title}
    rightComponent={
      <Touchable
        accessibilityLabel="Refresh"
        hitSlop={hitSlop}
        isDisabled={messages.isLoading}
        onPress={messages.reload}
        style={styles.refresh}
      >
        <RefreshIcon width={5} height={5} fill={colors.primary} />
      </Touchable>
    }
  >
    <AboveKeyboard>
      <View style={styles.thread}>
        <PagedList
          inverted
          list={messages}
          renderRow={renderMessage}
          onRefresh={null}
          skeleton={<View />}
          contentContainerStyle={styles.messages}
        />
        {messages.isLoading && <LogoLoader />}
      </View>
      {children}
    </AboveKeyboard>
  </HeaderWithTitleLayout>
);

const styles = StyleSheet.create({
  refresh: { alignItems: 'center', width: widthRatio(8) },
  thread: { flex: 1 },
  messages: { paddingHorizontal: widthRatio(4), paddingVertical: widthRatio(4) },
});
