import { useAnswer } from '@/hooks/useAnswer';
import { useSendOnce } from '@/hooks/useSendOnce';
import type { AccidentReportListItem } from '@/records/accidentReports';
import type { DataOf, PageOf, Upload } from '@/services/api';
import { useAppSelector } from '@/store/hooks';
import { activeUser } from '@/store/selectors';
import type { SentReport } from '@/store/slices/unfinishedSlice';

export type Reports = {
  save: Upload;
  /** Gives the newest reports of this kind. */
  getReports: () => Promise<DataOf<PageOf<AccidentReportListItem>>>;
};

/**
 * Saves a report that must not arrive twice. After a try without an answer, it has arrived if the user has a report that
 * wasn't there when the form opened. `sent` is such a try of an earlier visit.
 */
export function useReportOnce({ save, getReports }: Reports, sent?: SentReport) {
  const name = useAppSelector(activeUser)?.full_name;
  const { sendOnce, lostTry } = useSendOnce(sent);
  const newestOwn = async () => {
    const { data: reports } = (await getReports()).data;
    return Math.max(0, ...reports.filter(({ driver }) => driver === name).map(({ id }) => id));
  };
  const { answer: newestBefore = sent?.newestBefore } = useAnswer(!sent, newestOwn);

  return {
    /** The present try, for the next visit. */
    lostReport(): SentReport | undefined {
      const lost = lostTry();
      return lost && newestBefore !== undefined ? { ...lost, newestBefore } : undefined;
    },
    /** `look` tells one report from another; `note` keeps `lostReport` on the device before the report goes out. */
    reportOnce: (look: string, note: () => void, ...report: Parameters<Upload>) =>
      sendOnce({
        look,
        note,
        send: () => save(...report),
        find: async () => newestBefore !== undefined && (await newestOwn()) > newestBefore,
      }),
  };
}
