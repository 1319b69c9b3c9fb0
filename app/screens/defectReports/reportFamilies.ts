import { appConstants } from '@/constants/appConstants';
import type { DefectReportDetail } from '@/records/reports';

/** A check has an answer to every question; an instant report has only defects, and other names for some fields. */
export type ReportFamily = 'check' | 'instant';

type Line = DefectReportDetail;

/** The driver's note and photo in a line of the report. */
export const driversWords: Record<ReportFamily, (line: Line) => { note: string; picture: string }> = {
  check: ({ description, defect_picture }) => ({ note: description ?? '', picture: defect_picture ?? '' }),
  instant: ({ answer, defect_question_picture }) => ({
    note: answer ?? '',
    picture: defect_question_picture ?? '',
  }),
};

/** Address of a signature, of which the record only has the file name. */
export const signatureImage = (fileName: string) =>
  `${appConstants.mediaUrl}/digital_signature_images/${fileName}`;
