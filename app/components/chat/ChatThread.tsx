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
    /** Of `useChatThread`. */
    messages: PagedRows<Message, unknown>;
    /** Keep the function the same from one drawing to the next. */
    renderMessage: ListProps<Message>['renderRow'];
    /** Lies over the messages, clear of what stands below them. */
    over?: ReactNode;
  }
>;

/** What is missing beside the messages that are there; one that was just sent may be the only one. */
const missing = ({ failed, hasLoaded }: Pick<PagedRows<unknown>, 'failed' | 'hasLoaded'>) =>
  `${hasLoaded && failed !== 'next' ? 'New' : 'Earlier'} messages could not be loaded`;

/**
 * The messages of a chat, the newest at the bottom, where a pull loads them afresh, unless `inverted` is false. What stands below them are the
 * children: a `ChatInputBar`, where one may write. All else goes to the list.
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
        // A list that is turned over begins anew.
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
  // What says so would lie at the foot of the screen.
  empty: { flexGrow: 1, justifyContent: 'center' },
});
