import type { Flag, Id } from './common';

/** Answer of a check question. */
export type YesNo = 'yes' | 'no' | 'n/a';

export type CheckQuestion = {
  id: number;
  question_text?: string;
  secondary_question_text?: string;
  complete_question_text?: string;
  label?: string;
  /** 1: answered by a photo alone, of the kind `image_type`. */
  image?: number;
  image_type?: string;
  show_tyre_measurements?: Flag | string;
  show_na_btn?: string;
  show_description_on_yes?: Flag | string;
  has_instructions?: Flag | string;
  instructions?: string;
  file?: string;
  linked_form_type?: number | string | null;
  linked_form?: Id | null;
  /** 1: asked of the `vehicles` listed only. */
  additional?: number;
  vehicles?: Id[];
  answer_type?: string;
};

/** A walk-around check form of a vehicle. */
export type CheckForm = {
  id: number;
  client_id: number;
  name: string;
  secondary_name?: string;
  status?: string;
  only_for_signatory?: number;
  deleted_at?: string | null;
  created_at?: string;
  updated_at?: string;
  odometer_reading_required?: number;
  bk_fuel_levels_required?: number;
  is_trailer?: string;
  fuel_levels_required?: number;
  complete_name?: string;
  questions?: CheckQuestion[];
  na_questions?: Id[];
};

/** An answered question: the question whole, with what the driver said. */
export type CheckAnswer = CheckQuestion & {
  action?: YesNo | '' | null;
  picture?: string | null;
  description?: string | null;
};

/** The walk-around check being filled in; its fields travel in the saved report. */
export type CheckDraft = {
  vehicle_id: Id;
  form_id: Id;
  odometer_reading: number | string;
  trailer_no: string;
  is_trailer: string;
  client_id: Id;
  adblue_level: number | string;
  fuel_level: number | string;
  questions: CheckAnswer[];
  trailer_image?: string | null;
};

/** A defect as an instant report names it. */
export type InstantDefectItem = {
  question: string;
  answer: string;
  /** Address of the photo. */
  image?: string;
  /** The question of the form that `question` was picked from. */
  selectedQuestion?: CheckQuestion;
};

/** A defect that is being described: its place in the report, and whether its photo is being taken. */
export type DescribedDefect = { index: number; defect?: InstantDefectItem; isPhotographed?: boolean };

/** The instant defect report being prepared. The resets leave an empty record. */
export type InstantDDRDraft = {
  odometer_reading?: number | string;
  vehicle_id?: Id;
  trailer_no?: string;
  fuel_level?: number | string;
  adblue_level?: number | string;
  is_trailer?: boolean | string;
  trailer_image?: string;
  questions?: InstantDefectItem[];
};
