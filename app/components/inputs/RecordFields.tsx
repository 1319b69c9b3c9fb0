import type { ReactElement } from 'react';
import { View } from 'react-native';

import type { RecordForm } from '@/hooks/useRecordForm';

import { InputWidget, type InputWidgetProps } from './InputWidget';

/** One line in a form's table: a text field with any of its properties, or an `element` instead. */
export type RecordField<Values> = { key: keyof Values & string; element?: ReactElement } & Omit<
  InputWidgetProps,
  'value'
>;

type Props<Values extends object> = {
  form: RecordForm<Values>;
  /** The fields in order. Anything falsy is left out, so a condition may stand in the table. */
  fields: readonly (RecordField<Values> | false | undefined)[];
};

/** The fields of a record's form. `form.places.scrollToField` finds each by its `key`. */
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
            // On phones, a text field doesn't show a number.
            value={String(form.values[key] ?? '')}
          />
        )}
      </View>
    );
  });
