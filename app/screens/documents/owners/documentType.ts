import type { ImageSourcePropType } from 'react-native';

import type { Id } from '@/records/common';

import type { DayText } from '../days';

/** What is known of the first document of a type. */
export type FirstDocument = {
  /** When it was made. */
  made?: DayText;
  /** Until when it held. */
  due?: DayText;
  /** Until when the newest document of its type holds. */
  currentDue?: DayText;
  files: (string | null | undefined)[];
  /** Of an inspection: its sheet, where that can be edited. */
  sheetId?: Id;
};

/**
 * A type of document in the centre of vehicles, trailers or drivers, whose first documents come as `Initial`. The screens
 * hand these on unread: only their own owner's types know what they hold.
 */
export type DocumentType<Initial = object> = {
  /** Heads its card. The back end knows the first document by it. */
  value: string;
  /** In lists to choose from. */
  title: string;
  icon?: ImageSourcePropType;
  /** By which the back end knows its later documents, and what is replaced. */
  key: string;
  /** What its later documents are called, the usual name first. */
  services: string[];
  firstOf(initial: Initial): FirstDocument;
  /** What the due date of a later document is measured against, where that isn't `currentDue`. */
  referenceOf?(initial: Initial): DayText;
};
