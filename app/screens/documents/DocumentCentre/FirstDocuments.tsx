import { useCallback } from 'react';

import { PagedList } from '@/components/lists/PagedList';
import { colors } from '@/theme';

import { FirstDocumentCard } from '../cards/FirstDocumentCard';
import type { DocumentType } from '../owners/documentType';
import type { Item, Owner } from '../owners/owner';
import { Prompt } from './Prompt';
import type { useFirstDocuments } from './useFirstDocuments';

type Props = {
  owner: Owner;
  types: DocumentType[];
  item?: Item;
  first: ReturnType<typeof useFirstDocuments>;
};

const nobody: Item = { id: '', name: '' };

/** A card for each type, even if there is no such document. */
export function FirstDocuments({ owner, types, item, first: { list, initial } }: Props) {
  const order = owner.cardOrder;
  const cards = order ? [...types].sort((a, b) => order.indexOf(a.value) - order.indexOf(b.value)) : types;
  const isKnown = initial || !(list.isLoading || list.failed);

  const renderCard = useCallback(
    (type: DocumentType) => (
      <FirstDocumentCard owner={owner} type={type} item={item ?? nobody} initial={initial ?? {}} />
    ),
    [owner, item, initial],
  );

  return (
    <PagedList
      list={{ ...list, rows: isKnown ? cards : [] }}
      renderRow={renderCard}
      ListHeaderComponent={item ? undefined : <Prompt text={owner.prompt} />}
      onRefresh={null}
      style={{ backgroundColor: colors.gray }}
    />
  );
}
