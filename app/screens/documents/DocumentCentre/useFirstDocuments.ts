import { useOnReturn } from '@/hooks/useOnReturn';
import { usePagedList } from '@/hooks/usePagedList';
import type { Id } from '@/records/common';

import type { Centre, Item } from '../centres/centre';
import type { DocumentType } from '../centres/documentType';

/**
 * The first documents of an item, as a list that has no rows of its own. They stay while another type of them is
 * loaded, but never for another item: its papers would stand under the wrong name.
 */
export function useFirstDocuments<Initial>(
  centre: Centre<Initial>,
  item: Item | undefined,
  type: DocumentType<Initial> | undefined,
) {
  const list = usePagedList<DocumentType<Initial>, { itemId: Id; initial: Initial }>({
    load: item
      ? async () => {
          const { extra: initial } = await centre.load(item.id, type?.value, 1);
          return { extra: initial && { itemId: item.id, initial } };
        }
      : null,
    key: [item?.id, type?.value],
    idOf: ({ value }) => value,
  });
  useOnReturn(list.reload);
  return { list, initial: list.extra?.itemId === item?.id ? list.extra?.initial : undefined };
}

export type FirstDocumentsOf<Initial> = ReturnType<typeof useFirstDocuments<Initial>>;
