import { useAnswer } from '@/hooks/useAnswer';
import { sameId, type Id } from '@/records/common';
import { documentService } from '@/services/documentService';
import type { FormParts } from '@/utils/formParts';

import { formDay } from '../days';
import { useDraft } from '../useDraft';
import { withLastDay } from './driverDocuments';

/** The renewal of a category of a driver's licence. Each `choice` begins a new form. */
export function useLicenceRenewal(driverId: Id | undefined, categoryId: Id | undefined, choice: number) {
  const { answer, ...categories } = useAnswer(
    driverId,
    async () => (await documentService.getDriverInitialCategoryTypes(driverId!)).data ?? [],
  );
  const held = answer ?? [];
  const category = held.find(({ driving_license_category_id: id }) => sameId(id, categoryId));
  const stored = formDay(category?.expiry_date);
  const [form, setForm, keep] = useDraft(
    `licence ${categoryId} of driver ${driverId}`,
    category && choice,
    () => ({ last: '', next: '' }),
  );
  const { last, next } = { ...form, last: stored || form.last };

  return {
    categories: { ...categories, held },
    category,
    last,
    next,
    /** Only if the last date isn't known: then the user enters it. */
    setLast: stored ? undefined : (day: string) => setForm(withLastDay({ last, next }, day)),
    setNext: (day: string) => setForm({ last, next: day }),
    keep,
    /** Whether this renewal has arrived. */
    async isThere() {
      const { data } = await documentService.getDriverFollowUpDriverLicences(driverId!);
      return (data ?? []).some(
        ({ license_category, last_expiry, next_expiry }) =>
          license_category?.name === category?.category?.name &&
          formDay(last_expiry) === last &&
          formDay(next_expiry) === next,
      );
    },
    parts: (): FormParts => [
      ['type', 'license'],
      ['driver_id', String(driverId)],
      ['category_id', String(categoryId)],
      ['last_expiry', last],
      ['next_expiry', next],
    ],
  };
}
