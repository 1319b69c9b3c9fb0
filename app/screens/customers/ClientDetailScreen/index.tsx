import { RecordDetail } from '@/components/layout/RecordDetail';
import type { screens, ScreenProps } from '@/navigation';

/** Details of a customer, as the list has them. */
export function ClientDetailScreen({ route }: ScreenProps<typeof screens.clientDetail>) {
  const { company_code, company_name, company_number, user } = route.params.item;
  return (
    <RecordDetail
      title="Customer Detail"
      sections={[
        {
          title: 'Basic Detail',
          facts: [
            { label: 'Company Code', value: company_code ?? '' },
            { label: 'Company Name', value: company_name ?? '' },
            { label: 'Company Number', value: String(company_number ?? '') },
          ],
        },
        {
          title: 'Company Details',
          facts: [
            { label: 'Email', value: user?.email ?? '' },
            { label: 'Full Name', value: user?.full_name ?? '' },
            { label: 'Status', value: user?.status ?? '' },
            { label: 'Username', value: user?.username ?? '' },
          ],
        },
      ]}
    />
  );
}
