import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { useHeaderPlace } from '@/components/layout/headerPlace';
import { navigate, socialScreens } from '@/navigation';
import { globalStyles } from '@/theme';

import { usePalette } from '../look/palette';
import { Avatar } from '../people/Avatar';
import { pictureOf } from '../people/pictureOf';
import { useActing } from '../people/useActing';

/** The header of the feed, with the own picture, which opens the menu. */
export function HomeHeader() {
  const { page, line } = usePalette();
  const user = useActing();
  return (
    <View
      ref={useHeaderPlace()}
      collapsable={false}
      style={[styles.bar, { backgroundColor: page, borderBottomColor: line }]}
    >
      <Touchable
        accessibilityLabel="Menu"
        onPress={() => navigate(socialScreens.socialMenu)}
        style={globalStyles.iconButton}
      >
        <Avatar picture={pictureOf(user)} size={36} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
});
