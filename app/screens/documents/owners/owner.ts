import type { ReactNode } from 'react';

import type { useAnswer } from '@/hooks/useAnswer';
import type { Page } from '@/hooks/usePagedList';
import { resetTo, screens, target, type Args } from '@/navigation';
import type { Id } from '@/records/common';
import type { DocumentCentreListing, FollowUpDocument, StoredPmiSheet } from '@/records/documents';
import type { Upload } from '@/services/api';

import type { SheetKind } from '../inspectionSheet/checkSheet';
import type { UploadType } from '../upload/uploadType';
import type { DocumentType } from './documentType';

/** The vehicle, trailer or driver whose documents are shown. */
export type Item = {
  /** The id by which the documents are asked for: for a driver, the user id. */
  id: Id;
  name: string;
  driverId?: Id;
  /** Vehicles only: a mixer has a further type of document. */
  isMixer?: boolean;
};

/** How a document's replacement is sent. */
type Replacement = {
  send: Upload;
  /** The field with the id: a later document has one of its own, a first one goes by its owner's. */
  idField: string;
};

/** Everything in which the document centres of vehicles, trailers and drivers differ. */
export type Owner<Type extends DocumentType = DocumentType> = {
  /** The picker, which offers only active ones. */
  Picker: (props: { selected?: string; width?: number; onPick: (item: Item) => void }) => ReactNode;
  /** What is known of the picked vehicle, trailer or driver: a planner only gives the id. */
  useRecord: (picked: Partial<Item>) => {
    name?: string;
    isMixer?: boolean;
    /** How the loading of the record stands that brings the name. */
    naming?: Pick<ReturnType<typeof useAnswer>, 'isLoading' | 'hasFailed' | 'retry'>;
    types: Type[];
  };

  /** Route of the document centre. */
  centre:
    | typeof screens.documentCenter
    | typeof screens.trailerDocumentCenter
    | typeof screens.driverDocumentCenter;
  title: string;
  /** Stands above the documents until a vehicle, trailer or driver is picked. */
  prompt: string;
  typePrompt: string;
  /** The order of the cards, if it isn't that of the types. */
  cardOrder?: string[];
  /** Loads one page of later documents, with the first ones as `extra`. */
  load: (id: Id, event: string | undefined, page: number) => Promise<Page<FollowUpDocument, object>>;
  /** The later documents load again each time their tab opens. */
  startsAfresh?: boolean;
  /** For both, see `cards/overdue`. */
  judgesAlone?: boolean;
  mayHoldLonger?: boolean;
  /** Later documents can be opened even if they have no files. */
  viewsEmpty?: boolean;
  openUpload: (item: Item) => void;

  replaceFirst: (item: Item, type: DocumentType, initial: { id?: Id }) => void;
  replaceLater: (item: Item, row: FollowUpDocument, reasonService: string) => void;
  /** What a replacement calls the type of this row. If there is no name, the row can't be replaced. */
  reasonOf: (row: FollowUpDocument, type?: DocumentType) => string | undefined;
  replacement: {
    first: Replacement;
    later: Replacement;
    /** The field with the document's type. */
    typeField: 'reasonService' | 'driver_service';
    /** The messages if something is missing. */
    missing: { title: string; file: string; reason: string };
  };

  /** Inspection sheets, which drivers don't have. */
  sheets?: Sheets;
};

export type Sheets = SheetKind & {
  load: (id: Id) => Promise<{ data: StoredPmiSheet | null }>;
  /** Opens the form of a new or stored sheet. */
  open: (params: Args<typeof screens.pmiFormDocumentCenter>[0]) => void;
  update: Upload;
  /** Further values for a new sheet. */
  begun?: object;
};

/** For vehicles and trailers, whose documents all come through one form, with a sheet for inspections. */
export type FleetOwner = Owner<DocumentType & { upload: UploadType }> & {
  /** "vehicles" or "trailers". */
  fleet: string;
  pickerLabel: string;
  /** Loads the record, which tells when documents are due. */
  loadRecord: (id: Id) => Promise<object | undefined>;
  upload: Upload;
  sheets: Sheets;
};

/** Opens the document centre. There is no way back into the form that led there. */
export function openCentre(
  { centre }: Owner,
  { id, driverId, name }: Partial<Item>,
  selectedEventType: string,
) {
  const params = { vehicleId: id, driverId, vehicleNumber: name, selectedEventType };
  resetTo(screens.mainStack, target(centre, params));
}

/** The page in a listing's answer. First documents without any field count as none. */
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

/** The key of the row's type, but only if the row has the type's usual name. */
export const keyOfRow = (row: FollowUpDocument, type?: DocumentType) =>
  type?.services[0] === row.service ? type?.key : undefined;
