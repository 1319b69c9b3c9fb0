import { CustomerField } from '@/components/inputs/CustomerField';
import { UserRole } from '@/constants/userRoles';
import { required, useRecordForm, type Rule } from '@/hooks/useRecordForm';
import { sayWhyAfter } from '@/hooks/useSave';
import { toasting } from '@/platform/toasts';
import { refusalText } from '@/services/api';
import { signatoryService } from '@/services/signatoryService';
import { useAppSelector } from '@/store/hooks';
import { activeUser } from '@/store/selectors';
import { fullName } from '@/utils/texts';

import { emailField, emailRule, passwordField } from '../accountFields';
import { AddAccountForm } from '../AddAccountForm';
import { DriverSwitch } from '../DriverSwitch';
import { signatoryParts } from '../signatoryParts';

/** All fields are sent, even empty ones. */
const newSignatory = {
  name: '',
  last_name: '',
  client_id: '',
  client_name: '',
  driver_name: '',
  email: '',
  password: '',
  confirm_password: '',
  is_driver: false,
};

const rules: Rule<typeof newSignatory>[] = [
  required('name'),
  required('last_name'),
  emailRule,
  required('password'),
];
const installersRules = [...rules, required<typeof newSignatory>('client_id')];

const unprocessable = 422;

function sayWhy(refusal: unknown) {
  const { status } = (refusal ?? {}) as { status?: number | string };
  const otherwise = Number(status) === unprocessable ? 'Validation failed.' : 'Please try again later';
  toasting.showToast(refusalText(refusal) || otherwise);
}

/** The form for the account of a customer's manager. */
export function AddSignatoryScreen() {
  const user = useAppSelector(activeUser);
  const isInstaller = user?.role === UserRole.Installer;
  const form = useRecordForm(newSignatory, isInstaller ? installersRules : rules, 'new signatory');
  const { values, change } = form;

  return (
    <AddAccountForm
      title="Add Signatory"
      noun="signatory"
      name={fullName(values)}
      form={form}
      send={() => signatoryService.saveSignatory(signatoryParts(values, user))}
      savedText="Signatory saved successfully."
      onRefused={(refusal, place) =>
        place.isInFront ? sayWhy(refusal) : sayWhyAfter(`${fullName(values)} was not saved.`)(refusal, place)
      }
      fields={[
        { key: 'name', label: 'First Name' },
        { key: 'last_name', label: 'Last Name' },
        isInstaller && {
          key: 'client_id',
          element: (
            <CustomerField
              label="Select Customer"
              placeHolder="Customer"
              selected={values.client_name}
              onSelect={({ id, company_name }) =>
                change({ client_id: String(id), client_name: company_name })
              }
            />
          ),
        },
        emailField('Signatory Email', form),
        passwordField('Password'),
        {
          key: 'is_driver',
          element: <DriverSwitch value={values.is_driver} onChange={is_driver => change({ is_driver })} />,
        },
      ]}
    />
  );
}
