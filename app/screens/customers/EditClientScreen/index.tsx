import { EditForm } from '@/components/layout/EditForm';
import { EditRecord } from '@/components/layout/EditRecord';
import { useLogo, type HeldPhoto } from '@/components/media/usePhotos';
import { required, type RecordForm, type Rule } from '@/hooks/useRecordForm';
import { useUnsent } from '@/hooks/useUnsent';
import type { screens, ScreenProps } from '@/navigation';
import type { Id } from '@/records/common';
import type { ClientRecord } from '@/records/customer';
import { filled } from '@/services/api';
import { clientService } from '@/services/clientService';
import { emailPattern } from '@/utils/emailPattern';
import type { FormParts } from '@/utils/formParts';

import { numberRules, passwordField } from '../accountFields';
import { CompanyNumberField, useCompanyNumber } from '../CompanyNumberField';
import { LogoField, logoParts } from '../LogoField';

const valuesOf = ({ company_name, company_number, address, user }: ClientRecord) => ({
  name: user?.name ?? '',
  company_name: company_name ?? '',
  company_number: String(company_number ?? ''),
  email: user?.email ?? '',
  address: address ?? '',
  password: '',
  confirm_password: '',
  status: user?.status ?? '',
  reasonText: '',
});
type Values = ReturnType<typeof valuesOf>;

const rules: Rule<Values>[] = [
  required('name', 'Please enter Name'),
  ...numberRules,
  { field: 'email', isMet: ({ email }) => !email || emailPattern.test(email), message: 'Invalid email' },
];

/** The form that changes a customer, or makes it inactive. */
export const EditClientScreen = ({ route }: ScreenProps<typeof screens.editClient>) => (
  <EditRecord
    title="Edit Customer"
    id={route.params.id}
    load={async id => (await clientService.getSingleClientDetail(id)).client}
  >
    {customer => <CustomerForm customer={customer} id={route.params.id} />}
  </EditRecord>
);

function CustomerForm({ customer, id }: { customer: ClientRecord; id: Id }) {
  const { unsent, keepUnsent } = useUnsent<HeldPhoto[]>(`logo of customer ${id}`);
  const logo = useLogo(unsent);
  // An inactive customer can't be changed.
  const isLocked = customer.user?.status === 'inactive';

  return (
    <EditForm<Values>
      noun="customer"
      id={id}
      name={customer.company_name}
      saveText="Submit"
      inactive="inactive"
      editable
      statusTitle="Customer Status"
      isWaiting={logo.isBusy}
      stored={valuesOf(customer)}
      rules={rules}
      send={values =>
        clientService.updateClient(
          [...logoParts(logo.photos), ...(Object.entries(filled(values)) as FormParts)],
          id,
        )
      }
      keep={() => keepUnsent(logo.photos)}
      fieldsOf={form => [
        { key: 'name', label: 'Name', isDisabled: isLocked },
        { key: 'company_name', label: 'Company Name', isDisabled: isLocked },
        {
          key: 'company_number',
          element: (
            <NumberField form={form} stored={String(customer.company_number ?? '')} isDisabled={isLocked} />
          ),
        },
        { key: 'email', label: 'Customer Email', isDisabled: true },
        { key: 'address', label: 'Customer Address', isDisabled: isLocked },
        passwordField('Password', isLocked),
      ]}
    >
      <LogoField label="Change Logo" logo={logo} stored={customer.user?.profile_picture} />
    </EditForm>
  );
}

type NumberProps = { form: RecordForm<Values>; stored: string; isDisabled: boolean };

function NumberField({ form: { values, change }, stored, isDisabled }: NumberProps) {
  const check = useCompanyNumber(values.company_number, stored);
  return (
    <CompanyNumberField
      value={values.company_number}
      onChange={company_number => change({ company_number })}
      check={check}
      isDisabled={isDisabled}
    />
  );
}
