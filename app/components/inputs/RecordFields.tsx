import type { ReactElement } from 'react';
import { View } from 'react-native';

import type { RecordForm } from '@/hooks/useRecordForm';

import { InputWidget, type InputWidgetProps } from './InputWidget';

/** One line of a form's table: a text field, which may take its text in its own way, or a ready `element`. */
export type RecordField<Values> = { key: keyof Values & string; element?: ReactElement } & Omit<
  InputWidgetProps,
  'value'
>;

type Props<Values extends object> = {
  form: RecordForm<Values>;
  /** In their order. What isn't a field is left out, so that a condition may stand in the table. */
  fields: readonly (RecordField<Values> | false | undefined)[];
};

/** The fields of a record's form, as its table lists them. `form.places.scrollToField` finds each by its key. */
export const RecordFields = <Values extends object>({ form, fields }: Props<Values>) =>
  fields.map(field => {
    if (!field) return null;
    const { key, element, ...input } = field;
    return (
      <View key={key} ref={place => form.places.setPlace(key, place)} collapsable={false}>
        {element ?? (
          <InputWidget
            onChangeText={text => form.change({ [key]: text } as Partial<Values>)}
            {...input}
            // Phones show no number as a text.
            value={String(form.values[key] ?? '')}
          />
        )}
      </View>
    );
  });
