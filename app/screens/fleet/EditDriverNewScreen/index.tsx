import type { screens, ScreenProps } from '@/navigation';
import { CustomerField } from '@/components/inputs/CustomerField';
import { EditForm } from '@/components/layout/EditForm';
import { EditRecord } from '@/components/layout/EditRecord';
import { UserRole } from '@/constants/userRoles';
import { required, type Rule } from '@/hooks/useRecordForm';
import type { Id } from '@/records/common';
import type { DriverRecord } from '@/records/driver';
import { filled } from '@/services/api';
import { driverService } from '@/services/driverService';
import { useAppSelector } from '@/store/hooks';
import { activeUser } from '@/store/selectors';
import { emailPattern } from '@/utils/emailPattern';
import type { FormParts } from '@/utils/formParts';

import { BirthdayField } from '../BirthdayField';

const valuesOf = ({ user, client_id, dob }: DriverRecord) => ({
  name: user?.name,
  last_name: user?.last_name,
  username: user?.username,
  email: user?.email,
  client_id: client_id as Id | undefined,
  dob,
  reasonText: '',
  password: '',
  confirm_password: '',
  status: user?.status,
});
type Values = ReturnType<typeof valuesOf>;

/** The form as it is sent, without empty fields. */
const partsOf = (values: Values): FormParts =>
  Object.entries(filled(values)).map(([name, value]) => [name, String(value)]);

const rules: Rule<Values>[] = [
  required('name', 'Enter First Name'),
  { field: 'email', isMet: ({ email }) => emailPattern.test(email ?? ''), message: 'Invalid email' },
  required('status', 'Select a status'),
];

export const EditDriverNewScreen = ({ route }: ScreenProps<typeof screens.drivers.driverEditNewScreen>) => (
  <EditRecord
    title="Edit Driver"
    id={route.params.id}
    load={async id => (await driverService.getSingleDriverById(id)).driver}
  >
    {driver => <DriverForm driver={driver} id={route.params.id} />}
  </EditRecord>
);

function DriverForm({ driver, id }: { driver: DriverRecord; id: Id }) {
  const user = useAppSelector(activeUser);
  const isInstaller = user?.role === UserRole.Installer;
  // Only an active driver can be changed.
  const isLocked = driver.user?.status !== 'active';

  return (
    <EditForm<Values>
      noun="driver"
      id={id}
      name={driver.user?.full_name}
      saveText="Update Driver"
      inactive="inactive"
      editable
      stored={valuesOf(driver)}
      rules={isInstaller ? [...rules, required('client_id', 'This driver has no customer')] : rules}
      send={values =>
        driverService.updateSignatoryDriver(
          partsOf({ ...values, client_id: user?.role === UserRole.Client ? user.id : values.client_id }),
          id,
        )
      }
      fieldsOf={({ values, change }) => [
        { key: 'name', label: 'First Name', isDisabled: isLocked },
        { key: 'last_name', label: 'Last Name', isDisabled: isLocked },
        { key: 'username', label: 'Username', isDisabled: true },
        isInstaller && {
          key: 'client_id',
          element: <CustomerField label="Customer" selected={driver.user?.company} />,
        },
        { key: 'email', label: 'Email', isDisabled: true },
        {
          key: 'password',
          label: 'Password',
          isSecure: true,
          isDisabled: isLocked,
          autoCapitalize: 'none',
          // Otherwise the device would fill in the manager's own password for the driver.
          autoComplete: 'new-password',
          onChangeText: text => change({ password: text, confirm_password: text }),
        },
        {
          key: 'dob',
          element: (
            <BirthdayField value={values.dob} isDisabled={isLocked} onChange={dob => change({ dob })} />
          ),
        },
      ]}
    />
  );
}
