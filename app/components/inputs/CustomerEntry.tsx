import type { RecordForm } from '@/hooks/useRecordForm';
import type { Id } from '@/records/common';

import { CustomerField } from './CustomerField';

type Values = { client_id?: Id; client_name?: string };

/** The customer for whom an installer adds a record. For the table of a form's fields. */
export const CustomerEntry = ({ form }: { form: Pick<RecordForm<Values>, 'values' | 'change'> }) => (
  <CustomerField
    label="Select Customer"
    placeHolder="Customer"
    selected={form.values.client_name}
    onSelect={({ id, company_name }) => form.change({ client_id: id, client_name: company_name })}
  />
);
