import { orDash } from '@/components/layout/RecordDetail';
import type { Fact } from '@/components/lists/FactsGrid';
import type { ClientCompany } from '@/records/account';

/** Facts about the company that a record belongs to. */
export const companyFacts = (company?: Partial<ClientCompany> & { description?: string }): Fact[] => [
  { label: 'Company Name', value: orDash(company?.company_name) },
  { label: 'Description', value: orDash(company?.description) },
  { label: 'Address', value: orDash(company?.address) },
];
