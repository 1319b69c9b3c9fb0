import type { ReactNode } from 'react';

import { RecordFields, type RecordField } from '@/components/inputs/RecordFields';
import { FormBody } from '@/components/layout/FormBody';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { HeadingBar } from '@/components/text/HeadingBar';
import { useOwnRoute } from '@/hooks/useOwnRoute';
import type { RecordForm } from '@/hooks/useRecordForm';
import { sayWhyAfter, textAbout, useSave } from '@/hooks/useSave';
import { toasting } from '@/platform/toasts';
import type { ApiEnvelope } from '@/services/api';

type Props<Values extends object> = {
  title: string;
  /** The kind of account: "customer". */
  noun: string;
  /** The name of the account, for the message to a user who has left the form before the answer. */
  name: string;
  form: RecordForm<Values>;
  fields: readonly (RecordField<Values> | false)[];
  /** The button is disabled for a reason that isn't among the form's rules. */
  isHeld?: boolean;
  /** A picture that belongs to the account isn't ready yet: the button waits. */
  isWaiting?: boolean;
  send: () => Promise<ApiEnvelope>;
  /** The message if the server has none. */
  savedText?: string;
  onRefused?: ReturnType<typeof sayWhyAfter>;
  /** For the `keep` of `useSave`, if there is more to keep than the values of the form. */
  keep?: () => void;
  children?: ReactNode;
};

/** The form for a new account with a login. */
export function AddAccountForm<Values extends object>({
  title,
  noun,
  name,
  form,
  fields,
  isHeld = false,
  isWaiting,
  send,
  savedText,
  onRefused = sayWhyAfter(`${name} was not saved.`),
  keep = form.keep,
  children,
}: Props<Values>) {
  const { isSaving, save } = useSave();
  const { close } = useOwnRoute();

  const submit = () =>
    save({
      send,
      onSaved: (answer, { isHere, isInFront }) => {
        toasting.showToast(textAbout(name, answer.msg || savedText, isInFront));
        if (isHere) close();
      },
      onRefused,
      keep,
    });

  return (
    <HeaderWithTitleLayout title={title}>
      <FormBody
        places={form.places}
        button={{
          text: 'Submit',
          isDisabled: isHeld || form.broken.length > 0,
          isLoading: isSaving || isWaiting,
          onPress: () => void submit(),
        }}
      >
        <HeadingBar title={`Please insert ${noun} details`} />
        <RecordFields form={form} fields={fields} />
        {children}
      </FormBody>
    </HeaderWithTitleLayout>
  );
}
