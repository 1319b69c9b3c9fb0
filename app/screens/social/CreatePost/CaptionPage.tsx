import { useRef, type PropsWithChildren } from 'react';
import { ScrollView, StyleSheet, View, type TextInput } from 'react-native';

import { growing, TextField } from '@/components/inputs/TextField';
import { gap, spacing, widthRatio } from '@/theme';

import { usePalette } from '../look/palette';
import { SocialButton } from '../look/SocialButton';
import { SocialIcon } from '../look/SocialIcon';
import { SocialPage } from '../look/SocialPage';
import { SocialText } from '../look/SocialText';
import { MentionUserList } from '../mentions/MentionUserList';
import { useMentions } from '../mentions/useMentions';
import { Avatar } from '../people/Avatar';
import { useActing } from '../people/useActing';

type Props = PropsWithChildren<{
  title?: string;
  caption: string;
  setCaption: (caption: string) => void;
  sendLabel: string;
  /** There is something to send. */
  isReady: boolean;
  isSending: boolean;
  onSend: () => void;
}>;

/** The page on which a caption is written. The children are whatever else belongs to the post. */
export function CaptionPage({
  title,
  caption,
  setCaption,
  sendLabel,
  isReady,
  isSending,
  onSend,
  children,
}: Props) {
  const { text, faded, line } = usePalette();
  const { field, ...mentions } = useMentions({ text: caption, setText: setCaption });
  const input = useRef<TextInput>(null);

  return (
    <SocialPage title={title} hasCancel={!isSending}>
      {/* Whatever was added while the post is being sent would be lost when that succeeds. */}
      <View style={[styles.content, { pointerEvents: isSending ? 'none' : 'auto' }]}>
        <View style={styles.caption}>
          <Avatar picture={{ uri: useActing().profile_pic ?? undefined }} size={44} />
          <TextField
            {...field}
            ref={input}
            editable={!isSending}
            multiline
            autoFocus
            autoCorrect={false}
            spellCheck={false}
            // A chosen name may make the caption too long. Android would then cut what it shows, but not what is sent.
            maxLength={Math.max(mostLetters, caption.length)}
            placeholder="What's happening?"
            placeholderTextColor={faded}
            style={[styles.field, { color: text }]}
          />
        </View>
        <View style={styles.mentions}>
          <MentionUserList
            {...mentions}
            onSelectUser={user => {
              mentions.onSelectUser(user);
              input.current?.focus();
            }}
          />
        </View>
        {/* A tap here closes the keyboard. On a small phone, the members that were found may cover all of it. */}
        <ScrollView keyboardShouldPersistTaps="handled" style={styles.rest}>
          {children}
        </ScrollView>
      </View>
      <View style={[styles.foot, { borderTopColor: line }]}>
        <SocialIcon name="globe-outline" size={5} color="accent" />
        <SocialText color="accent" fontSize="body" style={styles.audience}>
          Everyone can reply
        </SocialText>
        <SocialButton isDisabled={!isReady} isLoading={isSending} onPress={onSend} style={styles.send}>
          {sendLabel}
        </SocialButton>
      </View>
    </SocialPage>
  );
}

const mostLetters = 280;

const styles = StyleSheet.create({
  content: { flex: 1 },
  caption: { flexDirection: 'row', gap: gap.columns, padding: widthRatio(4), paddingBottom: 6 },
  field: { ...growing, fontSize: 17 },
  mentions: { flexShrink: 1, paddingHorizontal: widthRatio(4) },
  rest: { flex: 1 },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: gap.words,
    paddingHorizontal: widthRatio(4),
    paddingVertical: spacing(2),
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  audience: { flex: 1 },
  send: { minWidth: 96 },
});
