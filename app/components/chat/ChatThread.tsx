import type { ComponentProps, PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { AboveKeyboard } from '@/components/layout/AboveKeyboard';
import { PagedList } from '@/components/lists/PagedList';
import { LogoLoader } from '@/components/loading/LogoLoader';
import type { PagedRows } from '@/hooks/usePagedList';
import { widthRatio } from '@/theme';

type ListProps<Message> = ComponentProps<typeof PagedList<Message>>;

type Props<Message> = PropsWithChildren<
  Omit<ListProps<Message>, 'list' | 'renderRow' | 'skeleton'> & {
    /** From `useChatThread`. */
    messages: PagedRows<Message, unknown>;
    /** Must stay the same function from one drawing to the next. */
    renderMessage: ListProps<Message>['renderRow'];
    /** Lies over the messages, but not over the children. */
    over?: ReactNode;
  }
>;

/** Says which messages couldn't be loaded, if there are others. Those may only be the ones just sent. */
const missing = ({ failed, hasLoaded }: Pick<PagedRows<unknown>, 'failed' | 'hasLoaded'>) =>
  `${hasLoaded && failed !== 'next' ? 'New' : 'Earlier'} messages could not be loaded`;

/**
 * The messages of a chat, with the newest at the bottom, where a pull loads them again; with `inverted={false}` it is the
 * other way round. The children stand below them, usually a `ChatInputBar`. Other properties go to the list.
 */
export const ChatThread = <Message,>({
  messages,
  renderMessage,
  over,
  children,
  ...list
}: Props<Message>) => (
  <AboveKeyboard>
    <View style={styles.thread}>
      <PagedList
        // Turned over, the list starts afresh.
        key={String(list.inverted)}
        inverted
        isWide
        failureTitle={messages.rows.length > 0 ? missing(messages) : undefined}
        contentContainerStyle={[styles.messages, messages.rows.length === 0 && styles.empty]}
        {...list}
        list={messages}
        renderRow={renderMessage}
        skeleton={<View />}
      />
      {over}
      {messages.isLoading && <LogoLoader />}
    </View>
    {children}
  </AboveKeyboard>
);

const styles = StyleSheet.create({
  thread: { flex: 1 },
  messages: { paddingHorizontal: widthRatio(4), paddingVertical: widthRatio(4) },
  // Otherwise "no messages" would stand at the foot of the screen.
  empty: { flexGrow: 1, justifyContent: 'center' },
});
