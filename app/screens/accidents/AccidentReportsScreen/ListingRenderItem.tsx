import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonWidget, type ButtonWidgetProps } from '@/components/buttons/ButtonWidget';
import { IconWidget } from '@/components/icons/IconWidget';
import { ThemedText } from '@/components/text/ThemedText';
import { sayWhyAfter, useSave } from '@/hooks/useSave';
import { navigate, screens } from '@/navigation';
import { showAlert } from '@/platform/dialogs';
import { PressCover } from '@/platform/PressCover';
import type { AccidentReportListItem, AccidentReportStatus } from '@/records/accidentReports';
import { colors, fonts, spacing, widthRatio } from '@/theme';
import { hexToRgba } from '@/utils/colors';
import { readUtcDate, utcDay, utcTime, writeDate } from '@/utils/dates';

import type { AccidentKind } from '../accidentKinds';

/**
 * Widths in percent of the window's width. The first button shows at the edge of the screen, so that users see that the
 * table goes on.
 */
export const columns = [
  { heading: 'Sr.', width: 8 },
  { heading: 'Driver Name', width: 27 },
  { heading: 'Status', width: 27 },
  { heading: 'Date', width: 27 },
  { heading: 'Actions', width: 90 },
] as const;
const [position, driver, status, date, actions] = columns.map(({ width }) => width);

/** The space before the buttons and before their heading. */
export const actionsInset = spacing(2);

const looks = {
  approve: { label: 'Approved', color: colors.lightGreen },
  pending: { label: 'Pending', color: colors.primary },
};

type Props = {
  report: AccidentReportListItem;
  /** Counted from 1. */
  position: number;
  kind: AccidentKind;
  mayApprove: boolean;
  onStatusChanged: (id: number, status: AccidentReportStatus) => void;
  /** Called after a failure: maybe only the answer was lost. */
  onStatusUnsure: () => void;
};

/** A report in the list, with buttons for everything that can be done about it. */
export function ListingRenderItem({
  report,
  kind,
  mayApprove,
  onStatusChanged,
  onStatusUnsure,
  ...props
}: Props) {
  const { isSaving, save } = useSave();
  // Shown until the back end has answered. If it refuses, the old status is back.
  const [chosenStatus, setChosenStatus] = useState<AccidentReportStatus>();
  const shownStatus = isSaving && chosenStatus ? chosenStatus : report.status;
  const isApproved = shownStatus === 'approve';
  const look = looks[isApproved ? 'approve' : 'pending'];
  const created = readUtcDate(report.created_at);

  function toggleApproval() {
    const missing = !report.company_logo
      ? 'company logo'
      : !report.digital_signature_image && 'digital signature image';
    if (missing) return showAlert('Error', `Please upload ${missing} before approving the report.`);
    const next = ({ approve: 'pending', pending: 'approve' } as const)[report.status];
    if (!next) return;
    setChosenStatus(next);
    void save({
      send: () => kind.changeStatus(report.id, next),
      onSaved: () => onStatusChanged(report.id, next),
      onRefused(...refusal) {
        sayWhyAfter('The accident report was not changed.')(...refusal);
        onStatusUnsure();
      },
    });
  }

  return (
    <View style={styles.row}>
      <ThemedText width={position} textAlign="center">
        {props.position}
      </ThemedText>
      <ThemedText width={driver} textAlign="center">
        {report.driver}
      </ThemedText>
      <View style={[styles.cell, { width: widthRatio(status) }]}>
        <ThemedText
          bg={hexToRgba(look.color, 0.2)}
          color={look.color}
          fontFamily={fonts.ltbold}
          style={styles.badge}
        >
          {look.label}
        </ThemedText>
      </View>
      <ThemedText width={date} textAlign="center">
        {created && `${writeDate(utcDay(created), 'd-MMM-yyyy')} ${utcTime(created)}`}
      </ThemedText>
      <View style={[styles.actions, { width: widthRatio(actions) }]}>
        <Action
          name="PDF"
          icon="file-pdf"
          onPress={() =>
            navigate(screens.accidentReportDetailPdf, { id: report.id, screenType: kind.screenType })
          }
        />
        {report.media?.length ? (
          <Action
            name="Media"
            icon="images"
            onPress={() =>
              navigate(screens.accidentReportsMedia, { media: report.media ?? [], title: report.driver })
            }
          />
        ) : null}
        <Action
          name="Chat"
          icon="chat"
          iconType="Entypo"
          onPress={() =>
            navigate(kind.chatScreen, {
              id: report.id,
              driverName: report.driver ?? '',
              isChatWorks: !isApproved,
            })
          }
        />
        {mayApprove && (
          <View>
            <Action
              name={isApproved ? 'Withdraw' : 'Approve'}
              icon="check"
              bg={isApproved ? colors.errorOrange : colors.primaryGreen}
              isLoading={isSaving}
              onPress={toggleApproval}
            />
            {/* After a quick answer, the second press of a glove would undo the first one. */}
            {chosenStatus && <PressCover key={shownStatus} />}
          </View>
        )}
      </View>
    </View>
  );
}

type ActionProps = ButtonWidgetProps & { name: string; icon: string; iconType?: 'Entypo' };

const Action = ({ name, icon, iconType, ...button }: ActionProps) => (
  <ButtonWidget {...button} accessibilityLabel={name} h={5} w={15} borderRadius={2}>
    <IconWidget name={icon} iconType={iconType} color={colors.white} />
  </ButtonWidget>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: spacing(2),
    borderBottomWidth: 1,
    borderBottomColor: colors.borderGrey,
  },
  cell: { alignItems: 'center' },
  badge: { paddingHorizontal: spacing(3), paddingVertical: spacing(1), borderRadius: 10, overflow: 'hidden' },
  actions: { flexDirection: 'row', gap: widthRatio(7), paddingHorizontal: actionsInset },
});
