import type { ReactNode } from 'react';
import { View } from 'react-native';

import { CrossCircleIcon, TickCircleIcon } from '@/components/icons/answerIcons';
import { ThemedText } from '@/components/text/ThemedText';
import { PreviewImage } from '@/components/media/PreviewImage';
import type { DefectReportDetail } from '@/records/reports';

import { colors } from '@/theme';

import { driversWords, signatureImage, type ReportFamily } from '../reportFamilies';

export type TableLine = {
  line: DefectReportDetail;
  /** Number of the line, from 1. */
  number: number;
  family: ReportFamily;
  isNotOkay: boolean;
};

type Column = { title: string; cell: (line: TableLine) => ReactNode };

const Words = ({ children }: { children: ReactNode }) =>
  children ? <ThemedText fontSize="label">{children}</ThemedText> : null;

const notApplicable = <Words>n/a</Words>;
const tick = (
  <View accessible role="img" aria-label="Okay">
    <TickCircleIcon width={5} height={5} />
  </View>
);
const cross = (
  <View accessible role="img" aria-label="Not okay">
    <CrossCircleIcon width={5} height={5} color={colors.red3} />
  </View>
);

const questionOf = ({ question }: DefectReportDetail) =>
  typeof question === 'object' ? question?.question_text || question?.complete_question_text : question;

function DriversNotes({ line, family }: TableLine) {
  const { note, picture } = driversWords[family](line);
  return (
    <>
      <Words>{note}</Words>
      {picture ? <PreviewImage uri={picture} label="Photo of the defect" /> : null}
    </>
  );
}

/** How a defect was closed, and by whom. */
function Comment({ line: { comments, commented_by, defect_closed_picture_path } }: TableLine) {
  const signature = commented_by?.signatory?.digital_signature_image;
  return (
    <>
      <Words>{comments}</Words>
      <Words>{commented_by?.name && `Closed By: ${commented_by.name}`}</Words>
      {defect_closed_picture_path ? (
        <PreviewImage uri={defect_closed_picture_path} label="Photo of the repair" />
      ) : null}
      {signature ? (
        <PreviewImage uri={signatureImage(signature)} label="Signature" resizeMode="contain" />
      ) : null}
    </>
  );
}

const columns: Column[] = [
  { title: 'DN', cell: ({ number }) => <Words>{number}</Words> },
  { title: 'Check', cell: ({ line }) => <Words>{questionOf(line)}</Words> },
  {
    title: 'Okay',
    cell: ({ line: { action } }) => (action === 'n/a' ? notApplicable : action === 'yes' && tick),
  },
  {
    title: 'Not Okay',
    cell: ({ line: { action }, isNotOkay }) => (isNotOkay ? cross : action === 'n/a' && notApplicable),
  },
  { title: 'Reason/Driver Notes', cell: DriversNotes },
  { title: 'Comment', cell: Comment },
];

/** Gives the columns these widths, in percent of the table's. */
const withWidths = (...widths: number[]) =>
  widths.map((width, index) => ({ ...columns[index], width: `${width}%` as const }));

export const driversColumns = withWidths(9, 28, 12, 13, 38);
export const managersColumns = withWidths(9, 22, 11, 11, 24, 23);
