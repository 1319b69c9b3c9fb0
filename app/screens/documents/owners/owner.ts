import type { ReactNode } from 'react';

import type { useAnswer } from '@/hooks/useAnswer';
import type { Page } from '@/hooks/usePagedList';
import { resetTo, screens, target, type Args } from '@/navigation';
import type { Id } from '@/records/common';
import type { DocumentCentreListing, FollowUpDocument, StoredPmiSheet } from '@/records/documents';
import type { Upload } from '@/services/api';

import type { SheetKind } from '../checkForm/checkSheet';
import type { UploadType } from '../upload/uploadType';
import type { DocumentType } from './documentType';

/** The vehicle, trailer or driver whose documents are meant. */
export type Item = {
  /** By which the listing knows it: a driver's is the user id. */
  id: Id;
  name: string;
  driverId?: Id;
  /** Of a vehicle: mixers have a document of their own. */
  isMixer?: boolean;
};

/** What the form that replaces a document sends, and to whom. */
type Replacement = {
  send: Upload;
  /** Names the document, or whose first one it is. */
  idField: string;
};

/** All that the shared screens have to know of whose documents they show. */
export type Owner<Type extends DocumentType = DocumentType> = {
  /** Offers the active ones. */
  Picker: (props: { selected?: string; width?: number; onPick: (item: Item) => void }) => ReactNode;
  /** What is known of the picked one: a planner hands over its id alone. */
  useRecord: (picked: Partial<Item>) => {
    name?: string;
    isMixer?: boolean;
    /** How the record is coming along that names it. */
    naming?: Pick<ReturnType<typeof useAnswer>, 'isLoading' | 'hasFailed' | 'retry'>;
    types: Type[];
  };

  /** The route of its document centre. */
  centre:
    | typeof screens.documentCenter
    | typeof screens.trailerDocumentCenter
    | typeof screens.driverDocumentCenter;
  title: string;
  typePrompt: string;
  /** The order of the cards, where it isn't that of the types. */
  cardOrder?: string[];
  /** One page of later documents, and the first ones as `extra`. */
  load: (id: Id, event: string | undefined, page: number) => Promise<Page<FollowUpDocument, object>>;
  /** Each look at the later documents loads them anew. */
  startsAfresh?: boolean;
  /** See `overdue`. */
  judgesAlone?: boolean;
  mayHoldLonger?: boolean;
  /** Offers to view later documents that have no files. */
  viewsEmpty?: boolean;
  openUpload: (item: Item) => void;

  replaceFirst: (item: Item, type: DocumentType, initial: { id?: Id }) => void;
  replaceLater: (item: Item, row: FollowUpDocument, reasonService: string) => void;
  /** What a replacement calls the row's type. Without it the row can't be replaced. */
  reasonOf: (row: FollowUpDocument, type?: DocumentType) => string | undefined;
  replacement: {
    first: Replacement;
    later: Replacement;
    /** Names the type of the document. */
    typeField: 'reasonService' | 'driver_service';
    /** What is said when something is missing. */
    missing: { title: string; file: string; reason: string };
  };

  /** Drivers have no inspection sheets. */
  sheets?: Sheets;
};

export type Sheets = SheetKind & {
  load: (id: Id) => Promise<{ data: StoredPmiSheet | null }>;
  /** Opens the form of a new sheet, or of a stored one. */
  open: (params: Args<typeof screens.pmiFormDocumentCenter>[0]) => void;
  update: Upload;
  /** What else a new one begins with. */
  begun?: object;
};

/** Vehicles and trailers take all documents through one form, inspections with their sheet. */
export type FleetOwner = Owner<DocumentType & { upload: UploadType }> & {
  /** "vehicles" or "trailers". */
  fleet: string;
  pickerLabel: string;
  /** Its record, which tells what is due. */
  loadRecord: (id: Id) => Promise<object | undefined>;
  upload: Upload;
  sheets: Sheets;
};

/** Shows the item's documents, with no way back into the form that they come from. */
export function openCentre(
  { centre }: Owner,
  { id, driverId, name }: Partial<Item>,
  selectedEventType: string,
) {
  const params = { vehicleId: id, driverId, vehicleNumber: name, selectedEventType };
  resetTo(screens.mainStack, target(centre, params));
}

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
export const keyOfRow = (row: FollowUpDocument, type?: DocumentType) =>
  type?.services[0] === row.service ? type?.key : undefined;
