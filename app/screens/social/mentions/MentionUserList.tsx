import { StyleSheet, View } from 'react-native';

import { radius } from '@/theme';

import { usePalette } from '../look/palette';
import { SocialList } from '../look/SocialList';
import { SocialText } from '../look/SocialText';
import { PersonRow } from '../people/PersonRow';
import { facelessPictureOf } from '../people/pictureOf';
import { markedRuns } from './mentionAt';
import type { useMentions } from './useMentions';

/** Members to choose from while a name is being typed. */
export function MentionUserList({
  searchText,
  isTooShort,
  isPending,
  users,
  onSelectUser,
}: Omit<ReturnType<typeof useMentions>, 'field'>) {
  const { card, line } = usePalette();
  if (searchText === undefined) return null;
  const words = isTooShort ? 'Type 2 or more characters' : isPending ? 'Loading...' : 'No users found';
  const note = (
    <SocialText color="faded" textAlign="center" style={styles.note}>
      {words}
    </SocialText>
  );
  return (
    <View style={[styles.card, { backgroundColor: card, borderColor: line }]}>
      {isTooShort ? (
        note
      ) : (
        <SocialList
          list={users}
          skeleton={note}
          empty={note}
          end={<></>}
          onRefresh={null}
          keyboardShouldPersistTaps="always"
          renderRow={user => (
            <PersonRow
              size={36}
              picture={facelessPictureOf(user)}
              name={markedRuns(user.username ?? '', searchText).map((run, i) => (
                <SocialText key={i} fontWeight="700" style={i % 2 ? styles.marked : undefined}>
                  {run}
                </SocialText>
              ))}
              line={user.full_name}
              onPress={() => onSelectUser(user)}
            />
          )}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexShrink: 1, maxHeight: 300, borderWidth: 1, borderRadius: radius.card, overflow: 'hidden' },
  note: { padding: 14 },
  marked: { backgroundColor: 'rgba(255, 213, 0, 0.3)' },
});
