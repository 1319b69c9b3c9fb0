import { Pressable, ScrollView, StyleSheet } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { useAppSelector } from '@/store/hooks';
import { loginKey, type SavedLogin } from '@/store/slices/appSlice';
import { colors, heightRatio, radius, shadows, spacing, thumb } from '@/theme';

const fewestLetters = 3;

type Props = { username: string; onSelect: (login: SavedLogin) => void };

/** Remembered logins whose name contains what was typed. */
export function PasswordReminder({ username, onSelect }: Props) {
  const savedLogins = useAppSelector(state => state.app.savedLogins);
  const matches =
    username.length < fewestLetters
      ? []
      : savedLogins.filter(login => loginKey(login.username).includes(loginKey(username)));
  if (matches.length === 0) return null;

  return (
    <ScrollView nestedScrollEnabled style={styles.list} keyboardShouldPersistTaps="handled">
      {matches.map(login => (
        <Pressable
          key={login.username}
          accessibilityRole="button"
          style={styles.row}
          onPress={() => onSelect(login)}
        >
          <ThemedText numberOfLines={1}>{login.username}</ThemedText>
        </Pressable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: {
    position: 'absolute',
    top: '100%',
    left: 0,
    right: 0,
    zIndex: 1,
    maxHeight: heightRatio(30),
    marginTop: spacing(1),
    borderRadius: radius.field,
    backgroundColor: colors.white,
    ...shadows[7],
  },
  row: { minHeight: thumb, justifyContent: 'center', paddingHorizontal: spacing(4) },
});
