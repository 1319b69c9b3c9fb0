import { useLogo, type HeldPhoto } from '@/components/media/usePhotos';
import { required, useRecordForm, type Rule } from '@/hooks/useRecordForm';
import { useUnsent } from '@/hooks/useUnsent';
import { clientService } from '@/services/clientService';
import type { FormParts } from '@/utils/formParts';

import { emailField, emailRule, numberRules, passwordField } from '../accountFields';
import { AddAccountForm } from '../AddAccountForm';
import { CompanyNumberField, useCompanyNumber } from '../CompanyNumberField';
import { LogoField, logoParts } from '../LogoField';

/** All fields are sent, even empty ones. */
const newCustomer = {
  name: '',
  company_name: '',
  company_number: '',
  email: '',
  address: '',
  password: '',
  confirm_password: '',
};

const rules: Rule<typeof newCustomer>[] = [
  required('name'),
  required('company_name'),
  ...numberRules,
  emailRule,
  required('password'),
];

/** The form for a new customer with a login account. */
export function AddClientScreen() {
  const form = useRecordForm(newCustomer, rules, 'new customer');
  const { values, change } = form;
  const { unsent, keepUnsent } = useUnsent<HeldPhoto[]>('logo of a new customer');
  const logo = useLogo(unsent);
  const number = useCompanyNumber(values.company_number);

  return (
    <AddAccountForm
      title="Add Customer"
      noun="customer"
      name={values.company_name}
      form={form}
      // If the check has failed, the number may still be free.
      isHeld={number.isPending || number.isFree === false}
      isWaiting={logo.isBusy}
      send={() =>
        clientService.saveClient([...logoParts(logo.photos), ...(Object.entries(values) as FormParts)])
      }
      keep={() => {
        form.keep();
        keepUnsent(logo.photos);
      }}
      fields={[
        { key: 'name', label: 'Name' },
        { key: 'company_name', label: 'Company Name' },
        {
          key: 'company_number',
          element: (
            <CompanyNumberField
              value={values.company_number}
              onChange={company_number => change({ company_number })}
              check={number}
            />
          ),
        },
        emailField('Customer Email', form),
        { key: 'address', label: 'Customer Address' },
        passwordField('Customer Password'),
      ]}
    >
      <LogoField label="Add Logo" logo={logo} />
    </AddAccountForm>
  );
}
