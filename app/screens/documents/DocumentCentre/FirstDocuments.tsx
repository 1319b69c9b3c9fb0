import { useCallback } from 'react';

import { PagedList } from '@/components/lists/PagedList';
import { colors } from '@/theme';

import { FirstDocumentCard } from '../cards/FirstDocumentCard';
import type { Centre, Item } from '../centres/centre';
import type { DocumentType } from '../centres/documentType';
import type { FirstDocumentsOf } from './useFirstDocuments';

type Props<Initial extends object> = {
  centre: Centre<Initial>;
  types: DocumentType<Initial>[];
  item?: Item;
  first: FirstDocumentsOf<Initial>;
};

const nobody: Item = { id: '', name: '' };

/** A card for each type, also where the item has no such document. */
export function FirstDocuments<Initial extends object>({
  centre,
  types,
  item = nobody,
  first: { list, initial },
}: Props<Initial>) {
  const order = centre.cardOrder;
  const cards = order ? [...types].sort((a, b) => order.indexOf(a.value) - order.indexOf(b.value)) : types;
  const isKnown = initial || !(list.isLoading || list.failed);

  const renderCard = useCallback(
    (type: DocumentType<Initial>) => (
      <FirstDocumentCard centre={centre} type={type} item={item} initial={initial ?? ({} as Initial)} />
    ),
    [centre, item, initial],
  );

  return (
    <PagedList
      list={{ ...list, rows: isKnown ? cards : [] }}
      renderRow={renderCard}
      onRefresh={null}
      style={{ backgroundColor: colors.gray }}
    />
  );
}
