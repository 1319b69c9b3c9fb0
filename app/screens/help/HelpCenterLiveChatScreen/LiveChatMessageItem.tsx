import { memo, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { runOnJS, useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';

import { images } from '@/assets/images';
import { Touchable } from '@/components/buttons/Touchable';
import { AutoHeightModalLayout } from '@/components/dialogs/AutoHeightModalLayout';
import { RemoteImage } from '@/components/media/RemoteImage';
import { ThemedText } from '@/components/text/ThemedText';
import { showAlert } from '@/platform/dialogs';
import { sameId, type Id } from '@/records/common';
import { ChatAPIResponseState, type LiveChatMessage } from '@/records/helpCentre';
import { colors, fonts, gap, hitSlop, radius, spacing, widthRatio } from '@/theme';
import { readUtcDate } from '@/utils/dates';
import { isMediaType } from '@/utils/fileTypes';

import { timeText } from '../tickets';
import { DeliveryIcon } from './DeliveryIcon';
import { MessageMedia } from './MessageMedia';

type BubbleActions = {
  onReply: (message: LiveChatMessage) => void;
  onEditMessage: (message: LiveChatMessage) => void;
  /** Called by a press on the mark of a failed message. */
  onReAPISend: (message: LiveChatMessage) => void;
  /** Called by a press on a quote. */
  scrollToMessage: (id: Id | null | undefined) => void;
  onVideo: (address: string) => void;
};

type Props = BubbleActions & { item: LiveChatMessage; userId: Id; selectedColor: string };

const editableMs = 2 * 60_000;
/** By then the sheet has closed, and the keyboard can open. */
const afterSheetMs = 1000;
const swipeForReply = 100;

const isSent = ({ apiSuccess = ChatAPIResponseState.Success }: LiveChatMessage) =>
  apiSuccess === ChatAPIResponseState.Success;

const isOld = ({ created_at }: LiveChatMessage) =>
  Date.now() - (readUtcDate(created_at)?.getTime() ?? 0) > editableMs;

function isSentOrSays(message: LiveChatMessage): boolean {
  if (!isSent(message)) showAlert('Alert', 'Your message is not sent yet, Please wait or try again');
  return isSent(message);
}

const quotedFiles: Partial<Record<ReturnType<typeof isMediaType>, string>> = {
  document: ' Document File',
  audio: ' Voice Message',
  video: ' Video File',
  image: ' Image File',
};

function quotedFileOf({ type, old_media }: LiveChatMessage): string {
  const kind = isMediaType(old_media?.file_url);
  if (type === 'application/pdf') return ' Document File';
  if (type === 'audio' && kind !== 'document') return ' Voice Message';
  return quotedFiles[kind] ?? '';
}

/** The quoted texts above an answer. */
function quotesOf(message: LiveChatMessage, userId: Id): string[] {
  const { reply_to, old_media, reply_message } = message;
  const name = sameId(reply_to?.id, userId) ? 'You' : (reply_to?.full_name ?? '');
  return [
    ...(old_media ? [`${name}:${quotedFileOf(message)}`] : []),
    ...(reply_message ? [`${name}: ${reply_message}`] : []),
  ];
}

/** A message of the live chat. A swipe to the right answers it, a long press on one's own edits it. */
export const LiveChatMessageItem = memo(function LiveChatMessageItem({
  item,
  userId,
  selectedColor,
  onReply,
  onEditMessage,
  onReAPISend,
  scrollToMessage,
  onVideo,
}: Props) {
  const isMine = sameId(item.sender_id, userId);
  const color = isMine ? colors.white : colors.black;
  const [isSheetOpen, setIsSheetOpen] = useState<boolean>();
  const handOver = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(handOver.current), []);

  const reply = () => isSentOrSays(item) && onReply(item);
  function offerEdit() {
    if (isOld(item))
      return showAlert('Alert', 'Unable to edit because of difference in minutes is more than 2 minutes');
    if (item.message && isSentOrSays(item)) setIsSheetOpen(true);
  }
  function edit() {
    setIsSheetOpen(false);
    handOver.current = setTimeout(() => onEditMessage(item), afterSheetMs);
  }

  const offset = useSharedValue(0);
  const swipe = Gesture.Pan()
    .activeOffsetX([-15, 15])
    .failOffsetY([-10, 10])
    .onChange(({ translationX }) => offset.set(translationX))
    .onEnd(({ translationX }) => {
      if (translationX > swipeForReply) runOnJS(reply)();
    })
    .onFinalize(() => offset.set(withSpring(0)));
  const hold = Gesture.LongPress()
    .enabled(isMine)
    .onStart(() => runOnJS(offerEdit)());
  const place = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));

  return (
    <GestureDetector gesture={Gesture.Race(swipe, hold)} touchAction="pan-y">
      <Animated.View style={[styles.row, isMine && styles.mine, place]}>
        {!isMine && (
          <RemoteImage
            source={item.user?.profile_picture ? { uri: item.user.profile_picture } : images.dummyUser}
            style={styles.face}
          />
        )}
        <View style={styles.column}>
          {!isMine && (
            <ThemedText fontFamily={fonts.ltbold} fontSize="small">
              {item.user?.full_name}
            </ThemedText>
          )}
          <View
            style={[
              styles.bubble,
              isMine ? styles.tailRight : styles.tailLeft,
              { backgroundColor: isMine ? selectedColor : colors.borderGrey },
            ]}
          >
            {quotesOf(item, userId).map(quote => (
              <Touchable
                key={quote}
                hitSlop={hitSlop}
                onPress={() => scrollToMessage(item.reply_message_id)}
                style={[styles.quote, { borderLeftColor: color }]}
              >
                <ThemedText fontSize="label" color={color} numberOfLines={1}>
                  {quote}
                </ThemedText>
              </Touchable>
            ))}
            {item.message ? (
              // One's own text can't be selected: a long press edits it.
              <ThemedText color={color} selectable={!isMine}>
                {item.message}
              </ThemedText>
            ) : null}
            {item.media?.file_url ? (
              <MessageMedia
                message={item}
                color={color}
                mayPlay={() => isSentOrSays(item)}
                onVideo={onVideo}
              />
            ) : null}
            <View style={styles.foot}>
              <ThemedText fontSize="tiny" color={color} style={styles.edited}>
                {item.is_edit ? 'Edited' : ''}
              </ThemedText>
              <ThemedText fontSize="tiny" color={color}>
                {timeText(item.created_at, 'dd-MM-yyyy hh:mm a')}
              </ThemedText>
              {isMine && <DeliveryIcon item={item} onReAPISend={onReAPISend} />}
            </View>
          </View>
        </View>
        {isSheetOpen !== undefined && (
          <AutoHeightModalLayout isVisible={isSheetOpen} setIsVisible={setIsSheetOpen}>
            <Touchable onPress={edit} style={styles.sheet}>
              <ThemedText>Edit Message</ThemedText>
            </Touchable>
          </AutoHeightModalLayout>
        )}
      </Animated.View>
    </GestureDetector>
  );
});

const face = widthRatio(9);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: widthRatio(2), marginBottom: spacing(3) },
  mine: { justifyContent: 'flex-end' },
  face: { width: face, height: face, borderRadius: face / 2 },
  column: { flexShrink: 1, maxWidth: widthRatio(75) },
  bubble: { gap: gap.lines, padding: widthRatio(3), borderRadius: radius.panel },
  tailRight: { borderTopRightRadius: 0 },
  tailLeft: { borderTopLeftRadius: 0 },
  quote: { minHeight: 24, justifyContent: 'center', paddingLeft: 8, borderLeftWidth: 3 },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  edited: { flexGrow: 1 },
  sheet: { justifyContent: 'center', minHeight: 60, paddingHorizontal: widthRatio(12) },
});
