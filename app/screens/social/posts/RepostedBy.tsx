import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import type { SocialUser } from '@/records/social';
import { thumb } from '@/theme';

import { SocialIcon } from '../look/SocialIcon';
import { SocialText } from '../look/SocialText';
import { openProfile } from '../people/openProfile';

/** Says who has reposted the post. */
export const RepostedBy = ({ user, style }: { user?: SocialUser | null; style?: StyleProp<ViewStyle> }) =>
  user ? (
    <View style={[styles.line, style]}>
      <SocialIcon name="repeat" size={4} color="faded" />
      <SocialText color="faded" fontSize="small" style={styles.words}>
        Reposted by
      </SocialText>
      <Touchable hitSlop={slop} onPress={() => openProfile(user)} style={styles.name}>
        <SocialText color="accent" fontSize="small" fontWeight="700" numberOfLines={1}>
          {user.full_name}
        </SocialText>
      </Touchable>
    </View>
  ) : null;

const slop = { top: 0, bottom: 0, left: 4, right: 10 };

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  words: { flexShrink: 0 },
  name: { flexShrink: 1, justifyContent: 'center', minHeight: thumb },
});
