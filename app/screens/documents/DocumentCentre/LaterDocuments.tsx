import { useCallback } from 'react';

import { PagedList } from '@/components/lists/PagedList';
import { SkeletonListCard } from '@/components/lists/SkeletonListCard';
import { useOnReturn } from '@/hooks/useOnReturn';
import { usePagedList } from '@/hooks/usePagedList';
import type { FollowUpDocument } from '@/records/documents';
import { colors } from '@/theme';

import { LaterDocumentCard } from '../cards/LaterDocumentCard';
import type { DocumentType } from '../owners/documentType';
import type { Item, Owner } from '../owners/owner';
import { Prompt } from './Prompt';

type Props = {
  owner: Owner;
  types: DocumentType[];
  item?: Item;
  /** Shows only documents of this type. */
  type?: DocumentType;
  initial?: object;
};

/** The documents that have renewed the first ones, newest first. */
export function LaterDocuments({ owner, types, item, type, initial: held }: Props) {
  const rows = usePagedList<FollowUpDocument, object>({
    load: item ? page => owner.load(item.id, type?.key, page) : null,
    // Documents of different types may have the same id.
    idOf: ({ service, id }) => `${service} ${id}`,
  });
  useOnReturn(rows.renew);
  // These dates decide what is overdue, and so what is red: if the first documents couldn't be loaded, the list brings
  // them as well.
  const initial = rows.extra ?? held;

  const renderRow = useCallback(
    (row: FollowUpDocument) =>
      item ? <LaterDocumentCard owner={owner} types={types} item={item} row={row} initial={initial} /> : null,
    [owner, types, item, initial],
  );

  return (
    <PagedList
      list={rows}
      renderRow={renderRow}
      ListHeaderComponent={item ? undefined : <Prompt text={owner.prompt} />}
      skeleton={<SkeletonListCard itemLength={6} />}
      onEndReachedThreshold={0.5}
      style={{ backgroundColor: colors.gray }}
    />
  );
}
