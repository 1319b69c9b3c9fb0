import { StyleSheet, View } from 'react-native';

import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { Touchable } from '@/components/buttons/Touchable';
import { ThemedText } from '@/components/text/ThemedText';
import { UserRole } from '@/constants/userRoles';
import { open, screens, target, type Target } from '@/navigation';
import {
  InfringementTmStatus,
  NotificationLetterStatus as Letter,
  type InfringementRecord,
} from '@/records/infringements';
import { colors, fonts, gap, radius, shadows, thumb, widthRatio } from '@/theme';
import { formatDateToCustomFormat } from '@/utils/dates';

type CaseButton = { text: string; to?: Target; bg?: string; count?: number };

const letterColors: Record<number, string | undefined> = {
  [Letter.Accepted]: colors.lightGreen,
  [Letter.Rejected]: colors.errorRed,
};

function managersLetters(item: InfringementRecord): CaseButton[] {
  const { id, driver_name: driverName, document_url: infringementLetter, pushed_type: pushedType } = item;
  const tacho = { id, infringementLetter, pushedType };
  const invitation = {
    text: 'Notification Letter',
    to: target(screens.invitationToHearing, tacho),
    bg: letterColors[item.notification_status ?? -1],
  };
  return [
    ...(item.notification_letter_show ? [invitation] : []),
    { text: 'Decision Letter', to: target(screens.decisionLetter, { ...tacho, driverName }) },
  ];
}

/** The button for an invitation. Only the driver can answer it; all others read it. */
function invitationButton(
  { id, notification_status: status, notification_letter: letter }: InfringementRecord,
  isDriver: boolean,
): CaseButton {
  const document = target(screens.infringmentNotificationPdfViewer, { id });
  if (status === Letter.Accepted) return { text: 'Accepted', bg: colors.lightGreen, to: document };
  if (status === Letter.Rejected) return { text: 'Rejected', bg: colors.errorRed, to: document };
  const answer = isDriver ? target(screens.notificationLetter, { id: letter?.id }) : document;
  return { text: 'Notification Letter', to: status === Letter.Issued ? answer : undefined };
}

function driversLetters(item: InfringementRecord, isDriver: boolean): CaseButton[] {
  const { id, notification_status: status, decision_letter: decision } = item;
  return [
    ...(status === null || status === undefined ? [] : [invitationButton(item, isDriver)]),
    ...(decision?.document_url
      ? [{ text: 'Decision Letter', to: target(screens.infringmentDecisionPDFViewer, { id }) }]
      : []),
  ];
}

function buttonsOf(item: InfringementRecord, role: UserRole | undefined): CaseButton[] {
  const { id, signed, tm_status, unread_count } = item;
  const isUnderWay = Boolean(signed) && tm_status !== InfringementTmStatus.Closed;
  const chat = { text: 'Chat', to: target(screens.infringementChat, { id }), count: unread_count };
  return [
    ...(isUnderWay ? [chat] : []),
    ...(isUnderWay && role === UserRole.Signatory
      ? managersLetters(item)
      : driversLetters(item, role === UserRole.Driver)),
    { text: 'View Infringement', to: target(screens.infringmentsDetailPDFViewer, { id }) },
  ];
}

const Fact = ({ label, value }: { label: string; value?: string | number | null }) => (
  <View style={styles.fact}>
    <ThemedText fontSize="label" color={colors.textGrey}>
      {label}
    </ThemedText>
    <ThemedText fontSize="small">{value}</ThemedText>
  </View>
);

type Props = { item: InfringementRecord; role: UserRole | undefined };

/** A case in the list, with buttons for what the user can do next. */
export const InfringementsListItem = ({ item, role }: Props) => (
  <View style={styles.card}>
    <Touchable
      onPress={() => open(target(screens.infringmentsDetailPDFViewer, { id: item.id }))}
      style={styles.tacho}
    >
      <ThemedText color={colors.primary} fontFamily={fonts.ltHeavy} fontSize="name">
        {item.driver_name}
      </ThemedText>
      <ThemedText fontSize="label" color={colors.textGrey}>
        {item.company}
      </ThemedText>
      <View style={styles.line}>
        <Fact label="Stage:" value={item.stage} />
        <Fact label="Status:" value={item.signed ? 'Signed' : 'Unsigned'} />
      </View>
      <View style={styles.line}>
        <Fact label="Created on" value={formatDateToCustomFormat(item.created_at)} />
        <Fact label="Downloaded on" value={formatDateToCustomFormat(item.download_date)} />
      </View>
    </Touchable>
    <View style={styles.buttons}>
      {buttonsOf(item, role).map(({ text, to, bg, count }) => (
        <View key={text} style={styles.counted}>
          {count ? (
            <ThemedText
              accessibilityLabel={`${count} unread messages`}
              color={colors.white}
              fontFamily={fonts.ltHeavy}
              fontSize="label"
              style={styles.count}
            >
              {count}
            </ThemedText>
          ) : null}
          <ButtonWidget bg={bg} fontSize="small" style={styles.button} onPress={() => to && open(to)}>
            {text}
          </ButtonWidget>
        </View>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: {
    ...shadows[2],
    gap: gap.rows,
    width: widthRatio(92),
    padding: widthRatio(4),
    borderWidth: 1,
    borderColor: colors.borderGrey,
    borderRadius: radius.card,
    backgroundColor: colors.white,
  },
  tacho: { gap: gap.lines },
  line: { flexDirection: 'row', gap: gap.columns },
  fact: { flex: 1 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: widthRatio(2) },
  counted: { flexDirection: 'row', alignItems: 'center', gap: gap.lines },
  button: { height: thumb },
  count: {
    minWidth: 20,
    paddingHorizontal: 5,
    paddingVertical: 2,
    borderRadius: 10,
    overflow: 'hidden',
    textAlign: 'center',
    backgroundColor: colors.lightGreen,
  },
});
