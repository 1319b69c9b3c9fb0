import { useOnReturn } from '@/hooks/useOnReturn';
import { usePagedList } from '@/hooks/usePagedList';
import type { Id } from '@/records/common';

import type { DocumentType } from '../owners/documentType';
import type { Item, Owner } from '../owners/owner';

/**
 * The first documents of a vehicle, trailer or driver, as a list without rows. They stay while another type is loaded, but
 * never for another vehicle, trailer or driver.
 */
export function useFirstDocuments(owner: Owner, item: Item | undefined, type: DocumentType | undefined) {
  const list = usePagedList<DocumentType, { itemId: Id; initial: object }>({
    load: item
      ? async () => {
          const { extra: initial } = await owner.load(item.id, type?.value, 1);
          return { extra: initial && { itemId: item.id, initial } };
        }
      : null,
    key: [item?.id, type?.value],
    idOf: ({ value }) => value,
  });
  useOnReturn(list.reload);
  return { list, initial: list.extra?.itemId === item?.id ? list.extra?.initial : undefined };
}
