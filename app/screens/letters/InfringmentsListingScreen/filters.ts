import type { InfringementDriver } from '@/records/infringements';
import type { InfringementFilters } from '@/services/infringementsService';
import { formatDateToDMY } from '@/utils/dates';

export type Filters = {
  sort?: 'desc' | 'asc';
  driver?: InfringementDriver;
  status?: 'signed' | 'unsigned';
  start?: Date;
  end?: Date;
};

const isSigned = { signed: true, unsigned: false };

/** The filters as they are sent. */
export const queryOf = ({ sort, driver, status, start, end }: Filters): InfringementFilters => ({
  id: driver?.driver_user_id,
  is_signed: status && isSigned[status],
  is_sorted: sort === 'desc',
  start_date: formatDateToDMY(start),
  end_date: formatDateToDMY(end),
});
