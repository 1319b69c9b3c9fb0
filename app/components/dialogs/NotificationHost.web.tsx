import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { Touchable } from '@/components/buttons/Touchable';
import { CloseCross } from '@/components/buttons/CloseCross';
import { notificationTray } from '@/platform/push.web';
import { TopLayer } from '@/platform/TopLayer';
import { colors, fonts, gap, radius, shadows, spacing, widthRatio } from '@/theme';

/** Shows the latest push message as a banner, since a web page has no notifications of the system. */
export function NotificationHost() {
  const notification = useSyncExternalStore(notificationTray.subscribe, notificationTray.latest);
  if (!notification) return null;

  const { title, body } = notification.data;
  return (
    <TopLayer>
      <View role="status" style={styles.banner}>
        <Touchable style={styles.text} onPress={() => notificationTray.press(notification)}>
          <ThemedText fontFamily={fonts.ltHeavy} numberOfLines={2}>
            {title}
          </ThemedText>
          <ThemedText fontSize="body" color={colors.textGrey} numberOfLines={4}>
            {body}
          </ThemedText>
        </Touchable>
        <CloseCross label="Dismiss" onPress={() => notificationTray.dismiss(notification)} />
      </View>
    </TopLayer>
  );
}

const styles = StyleSheet.create({
  banner: {
    ...shadows[6],
    alignSelf: 'center',
    flexDirection: 'row',
    gap: gap.parts,
    width: widthRatio(94),
    marginTop: spacing(2),
    padding: spacing(3),
    borderRadius: radius.card,
    backgroundColor: colors.white,
  },
  text: { flex: 1, gap: gap.lines },
});
