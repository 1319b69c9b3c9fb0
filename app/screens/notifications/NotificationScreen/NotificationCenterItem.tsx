import { useState } from 'react';
import { StyleSheet, View, type ImageSourcePropType } from 'react-native';

import { images } from '@/assets/images';
import { RatioImage } from '@/components/media/RatioImage';
import { ThemedText } from '@/components/text/ThemedText';
import { Touchable } from '@/components/buttons/Touchable';
import { NotificationTypes as Types } from '@/constants/notificationTypes';
import { UserRole, UserRoleDisplayNames } from '@/constants/userRoles';
import { colors, fonts, gap, heightRatio, widthRatio } from '@/theme';
import { getRandomLightColorWithOpacity } from '@/utils/colors';
import { formatDateToCustomFormat } from '@/utils/dates';
import type { SystemNotification } from '@/records/notification';

/** Pictures for our own staff, who appear with their role, not with their name. */
const housePictures: Partial<Record<UserRole, ImageSourcePropType>> = {
  [UserRole.Administrator]: images.logo,
  [UserRole.Installer]: images.logo,
  [UserRole.TechSupport]: images.slider.audio,
  [UserRole.TechSupportLead]: images.slider.audio,
};

/** A photo fills the disc, a logo stands within it. */
const discSize = 13;
const emblemSize = 8;

const chatNames: Record<string, string | undefined> = {
  [Types.TICKET_LIVE_CHAT]: 'Live Chat',
  [Types.TICKET_LIVE_CHAT2]: 'Live Chat',
  [Types.ROAD_ACCIDENT_CHAT]: 'Road Accident Chat',
  [Types.PERSONAL_ACCIDENT_CHAT]: 'Personal Accident Chat',
  [Types.INFRINGMENT_CHAT]: 'Infringements Chat',
};

function senderOf({ user }: SystemNotification) {
  const role = user?.user_role;
  const housePicture = role && housePictures[role];
  if (housePicture) return { name: UserRoleDisplayNames[role], picture: housePicture, size: emblemSize };
  return {
    name: user?.full_name ?? '',
    picture: user?.profile_picture ? { uri: user.profile_picture } : undefined,
    size: discSize,
  };
}

function textsOf({ type, ticket_no, ...notification }: SystemNotification, sender: string) {
  const text = notification.text ?? '';
  if (type === Types.TICKET_COMMENTS) return { from: `${ticket_no ?? ''} Chat`.trim(), title: text };
  const chat = chatNames[type];
  if (!chat) return { from: sender, title: text };
  // The text begins with how the back end calls the sender, which the name replaces.
  const message = text.indexOf(':');
  return { from: chat, title: message < 0 ? text : sender + text.slice(message) };
}

type Props = { item: SystemNotification; onPress: () => void };

export function NotificationCenterItem({ item, onPress }: Props) {
  const [tint] = useState(() => getRandomLightColorWithOpacity(0.2));
  const { name, picture, size } = senderOf(item);
  const { from, title } = textsOf(item, name);
  const isUnread = item.read_status === 0;

  return (
    <Touchable onPress={onPress} style={[styles.row, isUnread && styles.unread]}>
      <View aria-label={isUnread ? 'Unread' : undefined} style={[styles.dot, isUnread && styles.redDot]} />
      <View style={[styles.picture, { backgroundColor: tint }]}>
        {picture && <RatioImage source={picture} w={size} h={size} />}
      </View>
      <View style={styles.texts}>
        <View style={styles.head}>
          <ThemedText fontFamily={fonts.ltHeavy} numberOfLines={1} style={styles.from}>
            {from}
          </ThemedText>
          <ThemedText fontSize="tiny" color={colors.textGrey}>
            {formatDateToCustomFormat(item.notification_date)}
          </ThemedText>
        </View>
        <ThemedText fontFamily={fonts.ltHeavy} fontSize="small" color={colors.textGrey} numberOfLines={2}>
          {title}
        </ThemedText>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: gap.words,
    paddingHorizontal: widthRatio(3),
    paddingVertical: heightRatio(1.5),
    borderBottomWidth: 1,
    borderBottomColor: colors.lightGrey,
  },
  unread: { backgroundColor: colors.gray },
  dot: { width: 8, height: 8, borderRadius: 4 },
  redDot: { backgroundColor: colors.red },
  picture: {
    alignItems: 'center',
    justifyContent: 'center',
    width: widthRatio(discSize),
    height: widthRatio(discSize),
    overflow: 'hidden',
    borderRadius: widthRatio(discSize / 2),
  },
  texts: { flex: 1, gap: gap.lines },
  head: { flexDirection: 'row', alignItems: 'center', gap: gap.words },
  from: { flex: 1 },
});
