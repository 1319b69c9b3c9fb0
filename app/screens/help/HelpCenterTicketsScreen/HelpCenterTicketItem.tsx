import { StyleSheet, View } from 'react-native';

import { images } from '@/assets/images';
import { LinkButton } from '@/components/buttons/LinkButton';
import { RemoteImage } from '@/components/media/RemoteImage';
import { ThemedText } from '@/components/text/ThemedText';
import { navigate, screens } from '@/navigation';
import type { SupportTicket } from '@/records/helpCentre';
import { colors, fonts, gap, radius, spacing, widthRatio } from '@/theme';
import { hexToRgba } from '@/utils/colors';

import { ageText, getTicketStatus, getTicketStatusColor, isClosed, timeText } from '../tickets';

const written = 'd/M/y h:mm a';

/** A ticket in the list. */
export function HelpCenterTicketItem({ ticket }: { ticket: SupportTicket }) {
  const { id, ref_no, status, complaints_type, issue, user, client, created_at, updated_at } = ticket;
  const label = getTicketStatus(status);
  const color = getTicketStatusColor(status);
  const logo = client?.user?.profile_picture;
  const age = ageText(ticket);

  return (
    <View style={[styles.card, { backgroundColor: hexToRgba(color, 0.1) }]}>
      <View style={styles.row}>
        <RemoteImage source={logo ? { uri: logo } : images.ticket} style={styles.logo} />
        <View style={styles.texts}>
          <ThemedText>
            {`Ticket# ${ref_no} `}
            <ThemedText fontFamily={fonts.ltbold} color={color}>{`(${label})`}</ThemedText>
          </ThemedText>
          <ThemedText fontSize="label" color={colors.textGrey}>
            {`Posted at ${timeText(created_at, written)}`}
          </ThemedText>
          {isClosed(ticket) && (
            <ThemedText fontSize="label" fontFamily={fonts.ltbold} color={color}>
              {`${label} at ${timeText(updated_at, written)}${age && ` (${age})`}`}
            </ThemedText>
          )}
        </View>
      </View>
      <ThemedText fontFamily={fonts.ltbold} numberOfLines={1}>
        {complaints_type?.title}
      </ThemedText>
      <ThemedText fontSize="body" numberOfLines={2}>
        {issue}
      </ThemedText>
      <View style={[styles.row, styles.foot]}>
        <RemoteImage
          source={user?.profile_picture ? { uri: user.profile_picture } : images.dummyUser}
          style={styles.face}
        />
        <ThemedText fontSize="small" numberOfLines={1} style={styles.texts}>
          {user?.full_name}
        </ThemedText>
        <View>
          <LinkButton text="View Ticket" onPress={() => navigate(screens.helpCenterTicketDetails, { id })} />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: spacing(1.5),
    width: widthRatio(90),
    paddingHorizontal: widthRatio(4),
    paddingTop: widthRatio(4),
    borderRadius: radius.card,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: gap.columns },
  texts: { flex: 1 },
  logo: { width: widthRatio(11), height: widthRatio(11), borderRadius: radius.field },
  foot: { borderTopWidth: 1, borderTopColor: colors.borderGrey, minHeight: 52 },
  face: { width: widthRatio(7), height: widthRatio(7), borderRadius: widthRatio(3.5) },
});
