import { CustomerField } from '@/components/inputs/CustomerField';
import { EditForm } from '@/components/layout/EditForm';
import { EditRecord } from '@/components/layout/EditRecord';
import { UserRole } from '@/constants/userRoles';
import { required, type Rule } from '@/hooks/useRecordForm';
import type { screens, ScreenProps } from '@/navigation';
import type { Id } from '@/records/common';
import type { SignatoryRecord } from '@/records/signatory';
import { filled } from '@/services/api';
import { signatoryService } from '@/services/signatoryService';
import { useAppSelector } from '@/store/hooks';
import { activeUser } from '@/store/selectors';
import { fullName } from '@/utils/texts';
import { emailPattern } from '@/utils/emailPattern';

import { passwordField } from '../accountFields';
import { DriverSwitch } from '../DriverSwitch';
import { signatoryParts } from '../signatoryParts';

const valuesOf = ({ client_id, is_driver, user }: SignatoryRecord) => ({
  name: user?.name ?? '',
  last_name: user?.last_name ?? '',
  email: user?.email ?? '',
  client_id: String(client_id ?? ''),
  password: '',
  confirm_password: '',
  status: user?.status ?? '',
  is_driver: Number(is_driver) === 1,
  reasonText: '',
});
type Values = ReturnType<typeof valuesOf>;

const rules: Rule<Values>[] = [
  required('name', 'Please enter First Name'),
  required('last_name', 'Please enter Last Name'),
  required('client_id', 'This signatory has no customer'),
  { field: 'email', isMet: ({ email }) => emailPattern.test(email), message: 'Invalid email' },
  required('status', 'Please select a status'),
];

/** The form that changes a signatory, or makes the account inactive. */
export const EditSignatoryScreen = ({ route }: ScreenProps<typeof screens.editSignatory>) => (
  <EditRecord
    title="Edit Signatory"
    id={route.params.id}
    load={async id => (await signatoryService.getSingleSignatoryDetail(id)).signatory}
  >
    {signatory => <SignatoryForm signatory={signatory} id={route.params.id} />}
  </EditRecord>
);

function SignatoryForm({ signatory, id }: { signatory: SignatoryRecord; id: Id }) {
  const user = useAppSelector(activeUser);
  // An inactive signatory can't be changed.
  const isLocked = signatory.user?.status === 'inactive';

  return (
    <EditForm<Values>
      noun="signatory"
      id={id}
      name={fullName(signatory.user)}
      saveText="Submit"
      inactive="inactive"
      editable
      stored={valuesOf(signatory)}
      rules={rules}
      send={values => signatoryService.updateSignatory(signatoryParts(filled(values), user), id)}
      fieldsOf={({ values, change }) => [
        { key: 'name', label: 'First Name', isDisabled: isLocked },
        { key: 'last_name', label: 'Last Name', isDisabled: isLocked },
        user?.role === UserRole.Installer && {
          key: 'client_id',
          element: <CustomerField label="Customer" selected={signatory.company_name} />,
        },
        { key: 'email', label: 'Email', isDisabled: true },
        passwordField('Password', isLocked),
        {
          key: 'is_driver',
          element: (
            <DriverSwitch
              value={values.is_driver}
              onChange={is_driver => change({ is_driver })}
              isDisabled={isLocked}
            />
          ),
        },
      ]}
    />
  );
}
