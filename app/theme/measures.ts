import { heightRatio, spacing, widthRatio } from './sizing';

/** Rounded corners, by what has them. */
export const radius = {
  /** Fields, notices and small pictures. */
  field: widthRatio(2),
  card: widthRatio(3),
  /** Dialogs, menus and other large cards. */
  panel: widthRatio(4),
  /** The upper corners of what rises from the bottom of the screen. */
  sheet: widthRatio(6),
};

/** Spaces within a row or column, by what they part. */
export const gap = {
  /** Lines that belong together, such as a label and its field. */
  lines: spacing(1),
  /** An icon and its word. */
  words: spacing(2),
  /** The parts of a card. */
  parts: spacing(3),
  /** Columns of a card, such as a picture and the text beside it. */
  columns: widthRatio(3),
  /** The rows of a list, the fields of a form. */
  rows: heightRatio(1.5),
  /** The blocks of a screen or dialog. */
  blocks: heightRatio(2),
};
