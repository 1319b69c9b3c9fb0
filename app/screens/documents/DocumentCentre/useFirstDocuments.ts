import { useOnReturn } from '@/hooks/useOnReturn';
import { usePagedList } from '@/hooks/usePagedList';
import type { Id } from '@/records/common';

import type { DocumentType } from '../owners/documentType';
import type { Item, Owner } from '../owners/owner';

/**
 * The first documents of an item, as a list that has no rows of its own. They stay while another type of them is
 * loaded, but never for another item: its papers would stand under the wrong name.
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
