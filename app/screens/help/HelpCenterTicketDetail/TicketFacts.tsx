import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { ButtonWidget, type ButtonWidgetProps } from '@/components/buttons/ButtonWidget';
import { PageModal } from '@/components/dialogs/PageModal';
import { IconWidget } from '@/components/icons/IconWidget';
import { CollapsableContainer } from '@/components/layout/CollapsableContainer';
import { GalleryMediaItem } from '@/components/media/GalleryMediaItem';
import { ImageViewerModal } from '@/components/media/ImageViewerModal';
import { PdfDocument } from '@/components/media/PdfDocument';
import { VideoViewerModal } from '@/components/media/VideoViewerModal';
import { ThemedText } from '@/components/text/ThemedText';
import { WebPage } from '@/platform/WebPage';
import { TicketStatus, type SupportTicket } from '@/records/helpCentre';
import { colors, fonts, gap, heightRatio, spacing, widthRatio } from '@/theme';
import { hexToRgba } from '@/utils/colors';
import { checkFileTypeFromUrl } from '@/utils/fileTypes';

import { getTicketStatus, getTicketStatusColor, isClosed, resolutionText, timeText } from '../tickets';

const written = 'd/M/yyyy hh:mm a';

type Props = { ticket: SupportTicket | undefined };

/** The most important facts about a ticket. */
export function TicketInfo({ ticket }: Props) {
  const rows = {
    Requester: ticket?.user?.full_name,
    Subject: ticket?.complaints_type?.title,
    Submitted: timeText(ticket?.created_at, written),
    'Ticket ID': ticket?.ref_no,
    'Ticket Status': ticket && getTicketStatus(ticket.status),
  };
  return (
    <View style={styles.info}>
      {Object.entries(rows).map(([label, value]) => (
        <View key={label} style={styles.row}>
          <ThemedText color={colors.textGrey} style={styles.label}>
            {label}
          </ThemedText>
          <ThemedText style={styles.value}>{value}</ThemedText>
        </View>
      ))}
    </View>
  );
}

const heading = (text: string) => <ThemedText fontFamily={fonts.ltbold}>{text}</ThemedText>;

const closedAt: Partial<Record<TicketStatus, string>> = {
  [TicketStatus.Resolved]: 'Resolved At',
  [TicketStatus.Cancelled]: 'Cancelled At',
};

/** Everything that requester and support desk have entered. Folds open. */
export function TicketDetails({ ticket }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const toggle = () => setIsOpen(!isOpen);
  const color = getTicketStatusColor(ticket?.status ?? NaN);
  return (
    <View style={{ backgroundColor: hexToRgba(color, 0.1) }}>
      {!isOpen && (
        <Bar icon="angle-down" onPress={toggle}>
          Details
        </Bar>
      )}
      <CollapsableContainer expanded={isOpen}>
        {ticket && <Details ticket={ticket} color={color} />}
        <Bar icon="angle-up" onPress={toggle}>
          Hide details
        </Bar>
      </CollapsableContainer>
    </View>
  );
}

/** Unfolds the details, or folds them up. */
const Bar = ({ icon, ...button }: ButtonWidgetProps & { icon: string }) => (
  <ButtonWidget
    {...button}
    bg={colors.transparent}
    color={colors.primary}
    fontFamily={fonts.ltbold}
    fontSize="button"
    rightIcon={<IconWidget name={icon} size={5} />}
    style={styles.bar}
  />
);

type Attachment = NonNullable<SupportTicket['attachments']>[number];

const isPicture = ({ type, ticket_media }: Attachment) =>
  type === 'png' || checkFileTypeFromUrl(ticket_media).type === 'image';

function Details({ ticket, color }: { ticket: SupportTicket; color: string }) {
  const [picture, setPicture] = useState<string>();
  const [isPictureOpen, setIsPictureOpen] = useState(false);
  const [document, setDocument] = useState<string>();
  const [video, setVideo] = useState<string>();
  const closing = closedAt[ticket.status];
  const span = isClosed(ticket) && resolutionText(ticket);

  function show(attachment: Attachment) {
    const { ticket_media } = attachment;
    if (isPicture(attachment)) {
      setPicture(ticket_media);
      setIsPictureOpen(true);
    } else if (checkFileTypeFromUrl(ticket_media).type === 'document') setDocument(ticket_media);
    else setVideo(ticket_media);
  }

  return (
    <ScrollView
      nestedScrollEnabled
      keyboardShouldPersistTaps="handled"
      style={styles.scroll}
      contentContainerStyle={styles.details}
    >
      {heading('User Email:')}
      <ThemedText selectable>{ticket.user_email}</ThemedText>
      <ThemedText fontFamily={fonts.ltbold}>
        {'Status: '}
        <ThemedText color={color}>
          {`${getTicketStatus(ticket.status)}${span ? ` in ${span}` : ''}`}
        </ThemedText>
      </ThemedText>
      {heading('Reported at:')}
      <ThemedText>{timeText(ticket.created_at, written)}</ThemedText>
      {closing && (
        <ThemedText fontFamily={fonts.ltbold}>
          {`${closing}: `}
          <ThemedText color={color}>{timeText(ticket.updated_at, written)}</ThemedText>
        </ThemedText>
      )}
      {heading('Issue Detail:')}
      <ThemedText selectable>{ticket.issue}</ThemedText>
      {ticket.attachments?.length ? (
        <View style={styles.files}>
          {ticket.attachments.map((attachment, i) => (
            <GalleryMediaItem
              key={i}
              icon={isPicture(attachment) ? 'image' : 'play'}
              onPress={() => show(attachment)}
            />
          ))}
        </View>
      ) : null}
      {picture !== undefined && (
        <ImageViewerModal isVisible={isPictureOpen} setIsVisible={setIsPictureOpen} image={picture} />
      )}
      <PageModal title="Attachment" isVisible={document !== undefined} onClose={() => setDocument(undefined)}>
        {document && checkFileTypeFromUrl(document).ext === 'pdf' ? (
          // Not in a web page, since Android's doesn't show PDFs.
          <PdfDocument uri={document} style={styles.document} />
        ) : (
          <WebPage label="Attachment" address={document} />
        )}
      </PageModal>
      <VideoViewerModal video={video} onClose={() => setVideo(undefined)} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  info: { paddingHorizontal: widthRatio(5), paddingVertical: spacing(2), gap: spacing(1) },
  row: { flexDirection: 'row', gap: widthRatio(3) },
  label: { width: widthRatio(28) },
  value: { flex: 1 },
  bar: { gap: gap.words },
  scroll: { maxHeight: heightRatio(50) },
  details: { gap: spacing(1), paddingHorizontal: widthRatio(5), paddingTop: spacing(2) },
  document: { flex: 1 },
  files: { flexDirection: 'row', flexWrap: 'wrap', gap: widthRatio(3), paddingVertical: spacing(1) },
});
