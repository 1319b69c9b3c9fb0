import { StyleSheet, View } from 'react-native';

import { PageModal } from '@/components/dialogs/PageModal';
import { CustomerEntry } from '@/components/inputs/CustomerEntry';
import { InputWidget } from '@/components/inputs/InputWidget';
import { RecordFields } from '@/components/inputs/RecordFields';
import { FormBody } from '@/components/layout/FormBody';
import { Availability } from '@/components/text/Availability';
import { HeadingBar } from '@/components/text/HeadingBar';
import { ThemedText } from '@/components/text/ThemedText';
import { UserRole } from '@/constants/userRoles';
import { useLookUp } from '@/hooks/useLookUp';
import { required, useRecordForm } from '@/hooks/useRecordForm';
import { sayWhyAfter, textAbout, useSave } from '@/hooks/useSave';
import { toasting } from '@/platform/toasts';
import type { AccountUser } from '@/records/account';
import type { Id } from '@/records/common';
import { authService } from '@/services/authService';
import { driverService } from '@/services/driverService';
import { useAppSelector } from '@/store/hooks';
import { activeUser } from '@/store/selectors';
import { gap } from '@/theme';
import { newAccountEmailPattern } from '@/utils/emailPattern';
import type { FormParts } from '@/utils/formParts';
import { fullName } from '@/utils/texts';

import type { AddRecordProps } from '../addRecordProps';
import { BirthdayField } from '../BirthdayField';

const shortestUsername = 6;
const typingPauseMs = 1000;

/** All fields are sent, even empty ones. */
const newDriver = {
  name: '',
  last_name: '',
  username: '',
  dob: '',
  status: 'active',
  email: '',
  password: '',
  confirm_password: '',
};
type Values = typeof newDriver & { client_id?: Id; client_name?: string };

/** The form for a new driver's account. */
export const AddDriverModalN = ({ isVisible, setIsVisible, onComplete }: AddRecordProps) => (
  <PageModal title="Add Driver" isVisible={isVisible} onClose={() => setIsVisible(false)}>
    <DriverForm onComplete={onComplete} />
  </PageModal>
);

const driverParts = (values: Values, user?: AccountUser): FormParts =>
  [
    ...Object.entries(values),
    ...(user?.role === UserRole.Client ? [['client_id', user.id] as const] : []),
  ].map(([name, value]) => [name, String(value)]);

function DriverForm({ onComplete }: Pick<AddRecordProps, 'onComplete'>) {
  const user = useAppSelector(activeUser);
  const isInstaller = user?.role === UserRole.Installer;
  const form = useRecordForm<Values>(
    newDriver,
    [
      required('name'),
      required('username'),
      ...(isInstaller ? [required<Values>('client_id')] : []),
      {
        field: 'email',
        isMet: ({ email }) => newAccountEmailPattern.test(email),
        message: 'Please enter a valid email format',
      },
      required('password'),
    ],
    'new driver',
  );
  const { values, change, broken } = form;
  const { isSaving, save } = useSave();
  const { username } = values;
  const isLongEnough = username.length >= shortestUsername;
  const check = useLookUp({
    text: username,
    isAsked: isLongEnough,
    ask: authService.checkUsernameExists,
    delayMs: typingPauseMs,
  });
  const isFree = isLongEnough ? check.answer && check.answer.status === 200 : false;

  function submit() {
    if (!isLongEnough) return toasting.showToast('Username should be at least 6 characters long');
    void save({
      send: () => driverService.addSignatoryDriver(driverParts(values, user)),
      onSaved: (answer, { isInFront }) => {
        toasting.showToast(textAbout(fullName(values), answer.data?.msg, isInFront));
        onComplete();
      },
      onRefused: sayWhyAfter(`The account of ${values.name} was not saved.`),
      keep: form.keep,
    });
  }

  return (
    <FormBody
      button={{ text: 'Save Driver', isDisabled: broken.length > 0, isLoading: isSaving, onPress: submit }}
    >
      <HeadingBar title="Please insert driver details" />
      <RecordFields
        form={form}
        fields={[
          { key: 'name', label: 'First Name' },
          { key: 'last_name', label: 'Last Name' },
          isInstaller && { key: 'client_id', element: <CustomerEntry form={form} /> },
          {
            key: 'email',
            label: 'Email',
            autoCapitalize: 'none',
            keyboardType: 'email-address',
            error: values.email ? broken.find(({ field }) => field === 'email')?.message : undefined,
          },
          {
            key: 'username',
            element: (
              <View>
                <View style={styles.name}>
                  <ThemedText>Username</ThemedText>
                  {username !== '' && <Availability isChecking={check.isPending} isAvailable={isFree} />}
                </View>
                <InputWidget
                  accessibilityLabel="Username"
                  autoCapitalize="none"
                  autoCorrect={false}
                  autoComplete="off"
                  value={username}
                  onChangeText={text => change({ username: text })}
                  error={
                    username.length > 1 && !isLongEnough
                      ? 'Username must be greater then or equal to 6 characters'
                      : undefined
                  }
                />
              </View>
            ),
          },
          {
            key: 'password',
            label: 'Password',
            isSecure: true,
            autoCapitalize: 'none',
            // Otherwise the device would fill in the manager's own password for the driver.
            autoComplete: 'new-password',
            onChangeText: text => change({ password: text, confirm_password: text }),
          },
          {
            key: 'dob',
            element: <BirthdayField value={values.dob} onChange={dob => change({ dob })} />,
          },
        ]}
      />
    </FormBody>
  );
}

const styles = StyleSheet.create({
  name: { flexDirection: 'row', alignItems: 'center', gap: gap.words },
});
