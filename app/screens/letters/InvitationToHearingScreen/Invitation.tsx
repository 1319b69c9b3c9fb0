import { format } from 'date-fns';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CalendarIcon } from '@/components/icons';
import { DatePickerField } from '@/components/inputs/DatePickerField';
import { RatioImage } from '@/components/media/RatioImage';
import { ThemedText } from '@/components/text/ThemedText';
import { useUnsent } from '@/hooks/useUnsent';
import type { RouteParams } from '@/navigation/routeParams';
import type { screens } from '@/navigation';
import { showAlert } from '@/platform/dialogs';
import type { LetterIssueResponse } from '@/records/infringements';
import { infringementsService } from '@/services/infringementsService';
import { colors, fonts, gap, globalStyles, radius, spacing, thumb, widthRatio } from '@/theme';
import { utcDay, writeDate } from '@/utils/dates';

import { CaseDocument, CaseOffences } from '../ManagerLetter/CaseFacts';
import { LetterForm } from '../ManagerLetter/LetterForm';
import { dayOf } from '../texts';

type Props = RouteParams[typeof screens.invitationToHearing] & {
  letter: LetterIssueResponse;
  isIssued: () => Promise<boolean>;
};

const dashed = 'dd-MM-yyyy';

/** Refuses the day on which the driver couldn't come. */
const refuseDay = (rejectedDay: string) => (picked: Date) =>
  writeDate(picked, dashed) === rejectedDay
    ? new Promise<void>(resolve =>
        showAlert(
          rejectedDay,
          'You cannot select this date because it has already been chosen and a notification has been issued on this date',
          [{ text: 'OK', onPress: resolve }],
        ),
      )
    : undefined;

/** The letter that invites a driver to a hearing. The manager chooses day and time. */
export function Invitation({ letter, isIssued, id, ...tacho }: Props) {
  const { client, driver, signatory, rejected_letter: rejected } = letter;
  const { unsent, keepUnsent } = useUnsent<Date>(`invitation ${id}`);
  const [hearing, setHearing] = useState(unsent);
  const rejectedDay = dayOf(rejected?.notification_date, dashed);
  const hearingText = hearing ? format(hearing, 'd-LLL-y hh:mm a') : '---/--/--';

  return (
    <LetterForm
      driver={driver?.full_name}
      banner={
        rejected?.reason ? (
          <View role="alert" style={styles.banner}>
            <ThemedText color={colors.white}>Notification letter rejected for {rejectedDay}</ThemedText>
            <ThemedText color={colors.white}>Reason: {rejected.reason}</ThemedText>
          </View>
        ) : null
      }
      missing={hearing ? undefined : 'Please select a date'}
      send={() =>
        infringementsService.saveInvitationToHearing({
          tacho_report_download_id: id,
          notification_date: format(hearing!, 'y-LL-d'),
          notification_time: format(hearing!, 'HH:mm'),
        })
      }
      isIssued={isIssued}
      keepUnsent={() => keepUnsent(hearing!)}
    >
      <CaseDocument {...tacho} />
      <View style={styles.head}>
        <View style={styles.company}>
          <ThemedText color={colors.primary} fontFamily={fonts.ltHeavy} fontSize="heading">
            {client?.company_name}
          </ThemedText>
          <ThemedText fontSize="small">Address: {client?.address}</ThemedText>
          <ThemedText fontSize="small">E-mail: {client?.user?.email}</ThemedText>
        </View>
        {client?.user?.profile_picture ? (
          <RatioImage source={{ uri: client.user.profile_picture }} w={21} h={21} />
        ) : null}
      </View>
      <View style={globalStyles.hr} />
      <View>
        <ThemedText fontFamily={fonts.ltHeavy}>{driver?.full_name}</ThemedText>
        <ThemedText>By app</ThemedText>
        <ThemedText>{writeDate(utcDay(new Date()), 'd-MMM-yyyy')}</ThemedText>
      </View>
      <ThemedText>Dear {driver?.full_name},</ThemedText>
      <ThemedText>
        We invite you to a disciplinary hearing about the infringements of the rules on driving hours that
        were recorded between {letter.start_date} and {letter.endDate}.
      </ThemedText>
      <ThemedText accessibilityRole="header" fontFamily={fonts.ltHeavy}>
        At the hearing we would like to talk about:
      </ThemedText>
      <CaseOffences {...tacho} offences={letter.infringements} />
      <ThemedText>
        The meeting is there to find out how these infringements came about and how they can be avoided. You
        have the right to bring another employee with you as a silent witness.
      </ThemedText>
      <ThemedText>The hearing takes place on</ThemedText>
      <DatePickerField
        mode="datetime"
        accessibilityLabel={`Date and time of the hearing, ${hearingText}`}
        date={hearing}
        limitsNow={() => ({ minimumDate: new Date() })}
        refuse={refuseDay(rejectedDay)}
        onPick={setHearing}
        style={styles.date}
      >
        <ThemedText color={colors.primary} fontFamily={fonts.ltHeavy} fontSize="name">
          {hearingText}
        </ThemedText>
        <CalendarIcon width={6} height={6} />
      </DatePickerField>
      <ThemedText>
        at your operating centre. If you can’t come then, please tell us at once, so that the meeting can be
        moved. You may reject or move one meeting at most. If you need this letter in another language, please
        ask for a translation.
      </ThemedText>
      <ThemedText>Thank you for your attention to this matter.</ThemedText>
      <View style={styles.closing}>
        <ThemedText>Yours sincerely,</ThemedText>
        {signatory?.digital_signature_image_url ? (
          <RatioImage
            source={{ uri: signatory.digital_signature_image_url }}
            w={25}
            h={21}
            resizeMode="contain"
          />
        ) : null}
        <ThemedText color={colors.primary} fontFamily={fonts.ltHeavy}>
          {signatory?.user?.full_name}
        </ThemedText>
      </View>
    </LetterForm>
  );
}

const styles = StyleSheet.create({
  banner: { padding: spacing(4), backgroundColor: colors.errorRed },
  head: { flexDirection: 'row', alignItems: 'center', gap: gap.columns },
  company: { flex: 1, gap: gap.lines },
  date: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: thumb,
    paddingHorizontal: widthRatio(4),
    borderWidth: 1,
    borderColor: colors.primary,
    borderRadius: radius.field,
    backgroundColor: colors.white,
  },
  closing: { gap: gap.words },
});
