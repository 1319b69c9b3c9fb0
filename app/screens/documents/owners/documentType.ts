import type { ImageSourcePropType } from 'react-native';

import type { Id } from '@/records/common';

import type { DayText } from '../days';

/** The first document of a type, as far as it is known. */
export type FirstDocument = {
  /** When it was made. */
  made?: DayText;
  /** Until when it was valid. */
  due?: DayText;
  /** Until when the newest document of this type is valid. */
  currentDue?: DayText;
  files: (string | null | undefined)[];
  /** The sheet of an inspection, if it can be edited. */
  sheetId?: Id;
};

/**
 * A type of document of vehicles, trailers or drivers. `Initial` are the first documents as the back end sends them: the
 * shared screens only pass them on, and `firstOf` reads them.
 */
export type DocumentType<Initial = object> = {
  /** Heading of the card, and the back end's name of the first document. */
  value: string;
  /** The name in pickers. */
  title: string;
  icon?: ImageSourcePropType;
  /** The back end's name for later documents, and for what is replaced. */
  key: string;
  /** How later documents may be called, the usual name first. */
  services: string[];
  firstOf(initial: Initial): FirstDocument;
  /** The date that decides whether a later document is overdue; by default `currentDue`. */
  referenceOf?(initial: Initial): DayText;
};
