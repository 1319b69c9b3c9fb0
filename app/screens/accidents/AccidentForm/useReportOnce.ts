import { useAnswer } from '@/hooks/useAnswer';
import { useSendOnce } from '@/hooks/useSendOnce';
import type { AccidentReportListItem } from '@/records/accidentReports';
import type { DataOf, PageOf, Upload } from '@/services/api';
import { useAppSelector } from '@/store/hooks';
import { activeUser } from '@/store/selectors';

export type Reports = {
  save: Upload;
  /** Gives the newest reports of this kind. */
  getReports: () => Promise<DataOf<PageOf<AccidentReportListItem>>>;
};

/**
 * Saves a report that must not arrive twice. After a try without an answer, it has arrived if the user has a report that
 * wasn't there when the form opened. `look` tells one report from another.
 */
export function useReportOnce({ save, getReports }: Reports) {
  const name = useAppSelector(activeUser)?.full_name;
  const { sendOnce } = useSendOnce();
  const newestOwn = async () => {
    const { data: reports } = (await getReports()).data;
    return Math.max(0, ...reports.filter(({ driver }) => driver === name).map(({ id }) => id));
  };
  const { answer: newestBefore = Infinity } = useAnswer(true, newestOwn);

  return (look: string, ...report: Parameters<Upload>) =>
    sendOnce({
      look,
      send: () => save(...report),
      find: async () => (await newestOwn()) > newestBefore,
    });
}
