import { useState } from 'react';
import type { TextInputProps } from 'react-native';

import { usePagedList } from '@/hooks/usePagedList';
import { useSettled } from '@/hooks/useSettled';
import type { SocialUser } from '@/records/social';
import { socialService } from '@/services/socialService';

import { socialPage } from '../look/socialPage';
import { actingId } from '../people/useActing';
import { mentionAt, withMention } from './mentionAt';

const fewestLetters = 2;

type Options = { text: string; setText: (text: string) => void };

/**
 * Finds members while their name is being typed after an "@". `field` is for the text field, the rest for the
 * `MentionUserList` below it.
 */
export function useMentions({ text, setText }: Options) {
  const [cursor, setCursor] = useState(0);
  // Puts the cursor behind a chosen name: otherwise Android leaves it within the name, and a browser at the end of the
  // text.
  const [selection, setSelection] = useState<TextInputProps['selection']>();
  // The text after a choice: the list stays closed until that changes.
  const [finishedText, setFinishedText] = useState<string>();
  const searchText = text === finishedText ? undefined : mentionAt(text, cursor);

  const asked = useSettled(searchText, 300) ?? '';
  const isAsked = asked.length >= fewestLetters && searchText !== undefined;
  const users = usePagedList<SocialUser>({
    load: isAsked
      ? async page => {
          const answer = await socialService.getMentionUsers({ content: asked, user_id: actingId(), page });
          return socialPage(answer.users, answer.pagination);
        }
      : null,
    key: isAsked && asked,
  });

  const onSelectionChange: TextInputProps['onSelectionChange'] = ({ nativeEvent }) => {
    setCursor(nativeEvent.selection.start);
    setSelection(undefined);
  };

  function onChangeText(typed: string) {
    setSelection(undefined);
    setText(typed);
  }

  function onSelectUser({ username = '' }: SocialUser) {
    const changed = withMention(text, cursor, username);
    setFinishedText(changed.text);
    setText(changed.text);
    setCursor(changed.cursor);
    setSelection({ start: changed.cursor, end: changed.cursor });
  }

  return {
    field: { value: text, selection, onChangeText, onSelectionChange },
    /** Undefined while no name is being typed. */
    searchText,
    isTooShort: (searchText?.length ?? 0) < fewestLetters,
    /** The search runs, or is about to begin. */
    isPending: searchText !== asked || users.isLoading,
    users,
    onSelectUser,
  };
}
