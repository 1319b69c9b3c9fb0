import type { Page } from '@/hooks/usePagedList';
import type { SocialPagination } from '@/records/social';

/** One page of a list, for `usePagedList`. An answer without rows counts as no answer. */
export const socialPage = <Row>(
  rows: Row[] | undefined,
  pagination: SocialPagination | undefined,
): Page<Row> | undefined =>
  rows && { rows, page: pagination?.current_page, lastPage: pagination?.total_pages };
