import type { Page } from '@/hooks/usePagedList';
import type { Id } from '@/records/common';
import type { DocumentCentreListing, FollowUpDocument, PmiSheet, StoredPmiSheet } from '@/records/documents';

import type { DocumentType } from './documentType';

/** The vehicle, trailer or driver whose documents are meant. */
export type Item = {
  /** By which the listing knows it: a driver's is the user id. */
  id: Id;
  name: string;
};

/** What tells the centres of vehicles, trailers and drivers apart. */
export type Centre<Initial> = {
  title: string;
  typePrompt: string;
  /** The order of the cards, where it isn't that of the types. */
  cardOrder?: string[];
  /** One page of later documents, and the first ones as `extra`. */
  load: (id: Id, event: string | undefined, page: number) => Promise<Page<FollowUpDocument, Initial>>;
  /** Each look at the later documents loads them anew. */
  startsAfresh?: boolean;

  /** See `overdue`. */
  judgesAlone?: boolean;
  mayHoldLonger?: boolean;
  /** Offers to view later documents that have no files. */
  viewsEmpty?: boolean;

  replaceFirst: (item: Item, type: DocumentType<Initial>, initial: Initial) => void;
  replaceLater: (item: Item, row: FollowUpDocument, reasonService: string) => void;
  /** What a replacement calls the row's type. Without it the row can't be replaced. */
  reasonOf: (row: FollowUpDocument, type?: DocumentType<Initial>) => string | undefined;
  /** Drivers have no inspection sheets. */
  sheets?: {
    load: (id: Id) => Promise<{ data: StoredPmiSheet | null }>;
    open: (params: { screenProps: PmiSheet; isEdit: true; editId: Id }) => void;
  };
};

/** Of what a listing answers; a record without fields counts as none. */
export const asListing = <Initial extends object>({
  initial_data,
  data,
  pagination,
}: DocumentCentreListing<Initial>): Page<FollowUpDocument, Initial> => ({
  rows: data,
  page: pagination?.current_page,
  lastPage: pagination?.last_page,
  extra: firstOf(initial_data),
});

export const firstOf = <Initial extends object>(initial?: Initial | [] | null): Initial | undefined =>
  initial && Object.keys(initial).length ? (initial as Initial) : undefined;

/** The key of the row's type, if the row bears its usual name. */
export const keyOfRow = (row: FollowUpDocument, type?: DocumentType<never>) =>
  type?.services[0] === row.service ? type?.key : undefined;
