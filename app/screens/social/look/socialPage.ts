import type { Page } from '@/hooks/usePagedList';
import type { SocialPagination } from '@/records/social';

/** One page of the network's lists, as `usePagedList` takes it. An answer without its list is none. */
export const socialPage = <Row>(
  rows: Row[] | undefined,
  pagination: SocialPagination | undefined,
): Page<Row> | undefined =>
  rows && { rows, page: pagination?.current_page, lastPage: pagination?.total_pages };
