import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { Keyboard, StyleSheet, View, type TextInput } from 'react-native';

import { VectorIconBtn } from '@/components/buttons/VectorIconBtn';
import { useOwnRoute } from '@/hooks/useOwnRoute';
import { useStableCallback } from '@/hooks/useStableCallback';
import { useKeptAtEnd } from '@/hooks/useUnsent';
import { showAlert } from '@/platform/dialogs';
import { toasting } from '@/platform/toasts';
import type { SocialComment } from '@/records/social';
import { gap, globalStyles } from '@/theme';

import { BaseInput } from '../look/BaseInput';
import { usePalette } from '../look/palette';
import { SocialButton } from '../look/SocialButton';
import { SocialText } from '../look/SocialText';
import { MentionUserList } from '../mentions/MentionUserList';
import { useMentions } from '../mentions/useMentions';
import type { useWriting } from './useWriting';

type Props = {
  /** `focus` opens the keyboard. */
  ref?: Ref<Pick<TextInput, 'focus'>>;
  writing: ReturnType<typeof useWriting>;
  onPosted: (comment: SocialComment) => void;
  opensKeyboard?: boolean;
};

const mostLetters = 1000;

/** Puts a text that couldn't be sent before whatever was typed since. */
const putBack = (text: string, typed: string) => `${text}${/^[\w@]/.test(typed) ? ' ' : ''}${typed}`;

const hints = { comment: 'Add a comment...', reply: 'Add a reply...', edit: 'Edit your comment...' };

/**
 * The field for a comment, a reply, or a changed comment. It keeps its text itself, so that typing doesn't draw the
 * comments again.
 */
export function CommentInput({ ref, writing, onPosted, opensKeyboard }: Props) {
  const { unsent, keepUnsent, target, setTarget, isSaving, save, sendComment, sendEdit } = writing;
  const { page, line, text: textColor } = usePalette();
  const [draft, setDraft] = useState(unsent?.text ?? '');
  const [edit, setEdit] = useState<{ of?: SocialComment; text: string }>({ text: '' });
  const edited = target?.kind === 'edit' ? target.comment : undefined;
  if (edit.of !== edited) setEdit({ of: edited, text: edited?.comment ?? '' });

  // While a comment is being changed, the draft of a new one waits.
  const text = edited ? edit.text : draft;
  const setText = edited ? (typed: string) => setEdit({ of: edited, text: typed }) : setDraft;
  const { field: mentionField, ...mentions } = useMentions({ text, setText });

  const field = useRef<TextInput>(null);
  useImperativeHandle(ref, () => ({ focus: () => field.current?.focus() }));
  useEffect(() => {
    if (!opensKeyboard) return;
    const opening = setTimeout(() => field.current?.focus(), 300);
    return () => clearTimeout(opening);
  }, [opensKeyboard]);

  const own = useOwnRoute();
  // The keyboard may belong to another screen by now.
  const hideKeyboard = useStableCallback(() => {
    if (!draft && own.isFocused()) Keyboard.dismiss();
  });

  const keep = (words: string) =>
    keepUnsent(
      edited
        ? { text: draft, target: { kind: 'edit', comment: { ...edited, comment: words } } }
        : { text: words, target },
    );
  useKeptAtEnd(() => !isSaving && keep(text));

  function post() {
    const words = text.trim();
    if (edited) {
      return save({
        send: () => sendEdit(words, edited),
        onSaved: () => setTarget(undefined),
        onRefused: () => showAlert('Error', 'Failed to edit comment'),
        keep: () => keep(words),
      });
    }
    setDraft('');
    setTarget(undefined);
    return save({
      send: () => sendComment(words, target?.comment),
      onSaved: (posted, { isHere }) => {
        // Somebody who has come back doesn't see the comment yet, and might write it again.
        if (!isHere) return toasting.showToast('Your comment is published', 'success');
        hideKeyboard();
        if (posted) onPosted(posted);
      },
      keep: () => keep(words),
      onRefused: () => {
        setDraft(typed => putBack(words, typed));
        setTarget(target);
        toasting.showToast('Failed to post comment', 'error');
      },
    });
  }

  function cancel() {
    if (!edited) setDraft('');
    setTarget(undefined);
  }

  return (
    <View style={[styles.bar, { backgroundColor: page, borderTopColor: line }]}>
      {target && (
        <View style={styles.target}>
          <SocialText color="faded" fontSize="small" numberOfLines={1} style={styles.targetName}>
            {edited
              ? 'Editing comment'
              : `Replying to ${target.comment.username || target.comment.full_name}`}
          </SocialText>
          <VectorIconBtn
            name="close"
            iconType="Ionicons"
            color={textColor}
            isDisabled={isSaving}
            onPress={cancel}
            style={globalStyles.iconButton}
          />
        </View>
      )}
      <View style={styles.line}>
        <BaseInput
          {...mentionField}
          ref={field}
          multiline
          maxLength={Math.max(mostLetters, text.length)}
          editable={!(edited && isSaving)}
          accessibilityLabel="Your comment"
          placeholder={hints[target?.kind ?? 'comment']}
          style={styles.field}
        />
        <SocialButton isDisabled={!text.trim()} isLoading={isSaving} onPress={() => void post()}>
          Post
        </SocialButton>
      </View>
      <MentionUserList {...mentions} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexShrink: 1, gap: gap.lines, padding: 8, borderTopWidth: 1 },
  target: { flexDirection: 'row', alignItems: 'center', paddingLeft: 8 },
  targetName: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'flex-end', gap: gap.words },
  field: { flex: 1 },
});
