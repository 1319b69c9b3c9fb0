import type { InputWidgetProps } from '@/components/inputs/InputWidget';

/** The characters that a text may have. */
export type Validation = 'text' | 'email' | 'number' | 'alphanumeric' | 'alphanumericWithSpaces';

/** A text between the questions. It isn't sent. */
export type Comments = {
  type: 'comments';
  heading?: string;
  text?: string;
  /** In small print below everything else. */
  isSmall?: boolean;
};

export type TextQuestion = Pick<
  InputWidgetProps,
  'placeholder' | 'maxLength' | 'keyboardType' | 'autoCapitalize' | 'autoFocus'
> & { type: 'text'; validation?: Validation; required?: boolean };

type PhoneQuestion = { type: 'phone'; placeholder: string; maxLength: number };
type DateQuestion = {
  type: 'date';
  minimumDate?: Date;
  isWheel?: boolean;
  /** Only days up to today can be picked. */
  isPast?: boolean;
};
type YesNoQuestion = { type: 'checkbox' };

export type ChoiceQuestion = {
  /** `checkbox-group`: any number of options, `checkbox-group-one`: only one. */
  type: 'checkbox-group' | 'checkbox-group-one';
  options: { label: string; value: string }[];
  /** Name of the question that must be answered with "yes". After a "no", this one is emptied. */
  onlyAfter?: string;
};

/** A question. `name` is the back end's name for its answer. */
export type Question = { name: string; label: string; description?: string } & (
  TextQuestion | PhoneQuestion | DateQuestion | YesNoQuestion | ChoiceQuestion
);

export type InductionFormField = Comments | Question;

export const heading = (text: string): Comments => ({ type: 'comments', heading: text });

export const text = (name: string, label: string, settings: Omit<TextQuestion, 'type'> = {}): Question => ({
  placeholder: `Enter ${label[0].toLowerCase()}${label.slice(1)}`,
  ...settings,
  type: 'text',
  name,
  label,
});

export const phone = (name: string, label: string): Question => ({
  type: 'phone',
  name,
  label,
  placeholder: '7911 1234566',
  maxLength: 11,
});

export const birthday = (name: string): Question => ({
  type: 'date',
  name,
  label: 'Date of birth',
  minimumDate: new Date(1900, 0, 1),
  isWheel: true,
  isPast: true,
});
