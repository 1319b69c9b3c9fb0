import { useNavigation } from '@react-navigation/native';

import { StyleSheet } from 'react-native';

import { BaseImageButton } from '@/components/buttons/BaseImageButton';
import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { RecordFields, type RecordField } from '@/components/inputs/RecordFields';
import { reasonRule, StatusField, type StatusValues } from '@/components/inputs/StatusField';
import { FormBody } from '@/components/layout/FormBody';
import { HeadingBar } from '@/components/text/HeadingBar';
import { useRecordForm, type RecordForm, type Rule } from '@/hooks/useRecordForm';
import { useSave } from '@/hooks/useSave';
import { goBack } from '@/navigation';
import { showToast } from '@/platform/toasts';
import { colors, heightRatio, spacing } from '@/theme';

type Props<Values extends StatusValues> = {
  /** Whose details are changed: "vehicle". */
  noun: string;
  saveText: string;
  stored: Values;
  rules: Rule<Values>[];
  /** In their order; the status follows them. */
  fieldsOf: (form: RecordForm<Values>) => (RecordField<Values> | false)[];
  /** What the back end calls a record that is out of use. */
  inactive: 'inactive' | 'disabled';
  /** true, or the text that says why the record can't be saved as active. */
  editable?: boolean | string;
  /** Sends the entries and gives what the server says of it. */
  send: (values: Values) => Promise<{ data?: { msg?: string }; msg?: string } | undefined>;
};

/** Changes one record of the fleet. */
export function EditForm<Values extends StatusValues>({
  noun,
  saveText,
  stored,
  rules,
  fieldsOf,
  inactive,
  editable,
  send,
}: Props<Values>) {
  const navigation = useNavigation();
  const form = useRecordForm(stored, [...rules, reasonRule(stored.status)]);
  const { values, change, broken, isChanged } = form;
  const { isSaving, save } = useSave();
  const isHeld = editable !== true && values.status === 'active';

  function submit() {
    if (broken.length) return showToast(broken[0].message);
    void save({
      send: () => send(values),
      onSaved: (answer, isHere) => {
        showToast(answer?.data?.msg);
        showToast(answer?.msg);
        if (isHere && navigation.isFocused()) goBack();
      },
    });
  }

  return (
    <FormBody
      foot={
        isHeld ? (
          <ButtonWidget isDisabled w={90} bg={colors.red2} fontSize={16} style={styles.reason}>
            {editable}
          </ButtonWidget>
        ) : (
          <BaseImageButton
            text={saveText}
            width={90}
            isDisabled={!isChanged}
            isLoading={isSaving}
            onPress={submit}
          />
        )
      }
    >
      <HeadingBar title={`Please insert ${noun} details`} />
      <RecordFields
        form={form}
        fields={[
          ...fieldsOf(form),
          {
            key: 'status',
            element: (
              <StatusField
                inactive={inactive}
                stored={stored.status}
                values={values}
                onChange={changes => change(changes as Partial<Values>)}
              />
            ),
          },
        ]}
      />
    </FormBody>
  );
}

const styles = StyleSheet.create({
  // It tells why, so it must be read, however long it is.
  reason: {
    height: undefined,
    minHeight: heightRatio(7),
    paddingVertical: spacing(2),
    borderRadius: 7,
    opacity: 1,
  },
});
