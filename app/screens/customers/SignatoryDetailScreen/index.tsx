import { orDash, RecordDetail } from '@/components/layout/RecordDetail';
import type { screens, ScreenProps } from '@/navigation';

/** Details of a signatory, as the list has them. */
export function SignatoryDetailScreen({ route }: ScreenProps<typeof screens.signatoryDetail>) {
  const { email, full_name, signatory } = route.params.item;
  return (
    <RecordDetail
      title="Signatory Details"
      sections={[
        {
          title: 'Basic Detail',
          facts: [
            { label: 'Email', value: email ?? '' },
            { label: 'Full Name', value: full_name ?? '' },
          ],
        },
        {
          title: 'Signatory Details',
          facts: [
            { label: 'Address', value: signatory?.address ?? '' },
            { label: 'Company Name', value: signatory?.company_name ?? '' },
            { label: 'Description', value: signatory?.description ?? '' },
            { label: 'Is Driver', value: Number(signatory?.is_driver) ? 'yes' : '-' },
            { label: 'Position', value: orDash(signatory?.position) },
          ],
        },
      ]}
    />
  );
}
