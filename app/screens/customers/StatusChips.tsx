import { TextTag } from '@/components/text/TextTag';
import type { Counts, RecordFilter } from '@/hooks/useRecordList';

type Props = {
  counts?: Counts;
  chosen: RecordFilter['status'];
  choose: (filter: RecordFilter) => void;
};

const labels = { active: 'Active', inactive: 'InActive' } as const;

/** The numbers of active and inactive accounts. A press shows only those, another press all. */
export const StatusChips = ({ counts, chosen, choose }: Props) =>
  (Object.keys(labels) as (keyof Counts)[]).map(status => (
    <TextTag
      key={status}
      title={`${labels[status]}: ${counts ? counts[status] : '–'}`}
      isActive={status === chosen}
      onPress={() => choose({ status: status === chosen ? undefined : status })}
    />
  ));
