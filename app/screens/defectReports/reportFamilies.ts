import { appConstants } from '@/constants/appConstants';
import type { DefectReportDetail } from '@/records/reports';

/** A check answers a whole form; an instant report holds defects alone, and names its fields differently. */
export type ReportFamily = 'check' | 'instant';

type Line = DefectReportDetail;

/** The driver's note and photo of a line. */
export const driversWords: Record<ReportFamily, (line: Line) => { note: string; picture: string }> = {
  check: ({ description, defect_picture }) => ({ note: description ?? '', picture: defect_picture ?? '' }),
  instant: ({ answer, defect_question_picture }) => ({
    note: answer ?? '',
    picture: defect_question_picture ?? '',
  }),
};

/** Where the signature lies that a record names by its file. */
export const signatureImage = (fileName: string) =>
  `${appConstants.mediaUrl}/digital_signature_images/${fileName}`;
