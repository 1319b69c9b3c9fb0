import type { ComponentType } from 'react';

import type { InputWidgetProps } from '@/components/inputs/InputWidget';
import type { RadioOption } from '@/components/inputs/RadioGroup';

import type { Answers } from './answers';

type TextOptions = Pick<
  InputWidgetProps,
  'isRequired' | 'isDisabled' | 'multiline' | 'height' | 'maxLength' | 'keyboardType' | 'autoCapitalize'
>;

/** One line of a form's table. */
export type Field =
  | ({ kind: 'text'; key: string; label: string } & TextOptions)
  | { kind: 'phone'; key: string; label: string }
  | { kind: 'choice'; key: string; label: string; options: readonly RadioOption[] }
  /** A text below a question, for details after "Yes". */
  | { kind: 'details'; key: string; label: string; isWanted: boolean }
  | { kind: 'moment'; key: string; label: string; write: (moment: Date) => Answers; isLongAgo?: boolean }
  | { kind: 'note'; key: string; label: string }
  | { kind: 'own'; key: string; Content: ComponentType };

export type Section = {
  title: string;
  fields: readonly Field[];
  /** The heading to which the form scrolls if this answer is missing. */
  placeOf?: string;
  /** Photos and a video stand at the end of this section. */
  hasMedia?: boolean;
};

export const yesNo = [
  { label: 'Yes', value: 'yes' },
  { label: 'No', value: 'no' },
];

export const text = (key: string, label: string, options?: TextOptions): Field => ({
  kind: 'text',
  key,
  label,
  ...options,
});

/** A field of ten lines for what has happened. */
export const description = (key: string) =>
  text(key, 'DESCRIBE HOW THE EVENT OCCURRED', {
    isRequired: true,
    multiline: true,
    height: 28,
    maxLength: 400,
  });

export const phone = (key: string, label: string): Field => ({ kind: 'phone', key, label });

export const choice = (key: string, label: string, options: readonly RadioOption[] = yesNo): Field => ({
  kind: 'choice',
  key,
  label,
  options,
});

/** A question with a text for details. `isWanted`: that is marked as required after "Yes". */
export const withDetails = (key: string, label: string, isWanted = false): Field => ({
  kind: 'details',
  key,
  label,
  isWanted,
});

export const moment = (
  key: string,
  label: string,
  write: (moment: Date) => Answers,
  isLongAgo?: boolean,
): Field => ({ kind: 'moment', key, label, write, isLongAgo });

export const note = (label: string): Field => ({ kind: 'note', key: label, label });

/** A component that writes its answers itself. */
export const own = (key: string, Content: ComponentType): Field => ({ kind: 'own', key, Content });
