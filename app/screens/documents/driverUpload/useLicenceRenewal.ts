import { useAnswer } from '@/hooks/useAnswer';
import { sameId, type Id } from '@/records/common';
import { documentService } from '@/services/documentService';
import type { FormParts } from '@/utils/formParts';

import { formDay } from '../days';
import { useDraft } from '../useDraft';

/** The renewal of a category of a driver's licence. Each `choice` begins a new one. */
export function useLicenceRenewal(driverId: Id | undefined, categoryId: Id | undefined, choice: number) {
  const { answer, ...categories } = useAnswer(
    driverId,
    async () => (await documentService.getDriverInitialCategoryTypes(driverId!)).data ?? [],
  );
  const held = answer ?? [];
  const category = held.find(({ driving_license_category_id: id }) => sameId(id, categoryId));
  const [next, setNext] = useDraft(choice, () => '');
  const last = formDay(category?.expiry_date);

  return {
    categories: { ...categories, held },
    category,
    last,
    next,
    setNext,
    parts: (): FormParts => [
      ['type', 'license'],
      ['driver_id', String(driverId)],
      ['category_id', String(categoryId)],
      ['last_expiry', last],
      ['next_expiry', next],
    ],
  };
}
