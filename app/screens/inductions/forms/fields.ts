import type { InputWidgetProps } from '@/components/inputs/InputWidget';

/** What a text must be made of. */
export type Validation = 'text' | 'email' | 'number' | 'alphanumeric' | 'alphanumericWithSpaces';

/** Said between the questions; nothing of it is sent. */
export type Comments = {
  type: 'comments';
  heading?: string;
  text?: string;
  /** In small print, below everything else. */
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
  /** Up to the day on which the form is opened. */
  isPast?: boolean;
};
type YesNoQuestion = { type: 'checkbox' };

export type ChoiceQuestion = {
  /** Any number of the options, or one of them. */
  type: 'checkbox-group' | 'checkbox-group-one';
  options: { label: string; value: string }[];
  /** The question that has to be answered with "yes"; a "no" empties this one. */
  onlyAfter?: string;
};

/** A question; `name` is the key of its answer at the back end. */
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
