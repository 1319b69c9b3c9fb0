import { useCallback } from 'react';

import { PagedList } from '@/components/lists/PagedList';
import { SkeletonListCard } from '@/components/lists/SkeletonListCard';
import { useOnReturn } from '@/hooks/useOnReturn';
import { usePagedList } from '@/hooks/usePagedList';
import type { FollowUpDocument } from '@/records/documents';
import { colors } from '@/theme';

import { LaterDocumentCard } from '../cards/LaterDocumentCard';
import type { Centre, Item } from '../centres/centre';
import type { DocumentType } from '../centres/documentType';

type Props<Initial> = {
  centre: Centre<Initial>;
  types: DocumentType<Initial>[];
  item?: Item;
  /** Shows this type alone. */
  type?: DocumentType<Initial>;
  initial?: Initial;
};

/** The documents that renewed the first ones, newest first. */
export function LaterDocuments<Initial>({ centre, types, item, type, initial: held }: Props<Initial>) {
  const rows = usePagedList<FollowUpDocument, Initial>({
    load: item ? page => centre.load(item.id, type?.key, page) : null,
    // Each type counts its own.
    idOf: ({ service, id }) => `${service} ${id}`,
  });
  useOnReturn(rows.renew);
  // What is overdue must be red also while the first documents can't be loaded.
  const initial = rows.extra ?? held;

  const renderRow = useCallback(
    (row: FollowUpDocument) =>
      item ? (
        <LaterDocumentCard centre={centre} types={types} item={item} row={row} initial={initial} />
      ) : null,
    [centre, types, item, initial],
  );

  return (
    <PagedList
      list={rows}
      renderRow={renderRow}
      skeleton={<SkeletonListCard itemLength={6} />}
      onEndReachedThreshold={0.5}
      style={{ backgroundColor: colors.gray }}
    />
  );
}
