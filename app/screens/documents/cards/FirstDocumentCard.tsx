import { navigate, screens } from '@/navigation';
import { colors } from '@/theme';

import type { DocumentType } from '../owners/documentType';
import type { Item, Owner } from '../owners/owner';
import { CardAction, CardActions, DateLine, DocumentCard } from './DocumentCard';
import { EditSheetAction } from './EditSheetAction';
import { isFirstOverdue } from './overdue';

type Props = {
  owner: Owner;
  type: DocumentType;
  item: Item;
  /** An empty object until the first documents are loaded. */
  initial: object;
};

export function FirstDocumentCard({ owner, type, item, initial }: Props) {
  const first = type.firstOf(initial);
  const files = first.files.some(Boolean) ? first.files : [];
  const hasFiles = files.length > 0;
  const isInspection = type.value === 'PMI';

  const replace = (
    <CardAction isDisabled={!hasFiles} onPress={() => owner.replaceFirst(item, type, initial)}>
      Update Document
    </CardAction>
  );
  const view = (
    <CardAction
      bg={colors.lightGreen}
      isDisabled={!hasFiles}
      onPress={() =>
        navigate(screens.fileViewer, {
          paths: files,
          type: `${type.value} (${item.name})`,
          onLastButton: isInspection ? 'PMI Sheet' : undefined,
        })
      }
    >
      {hasFiles ? 'View Document' : 'No Files Available'}
    </CardAction>
  );

  return (
    <DocumentCard heading={type.value}>
      <DateLine label="Initial Date:" day={first.made} />
      <DateLine label="Due Date:" day={first.due} isOverdue={isFirstOverdue(first, owner.judgesAlone)} />
      <CardActions>
        {replace}
        {isInspection && owner.sheets ? (
          <EditSheetAction
            sheets={owner.sheets}
            sheetId={first.sheetId}
            item={item}
            isFirst
            isDisabled={!hasFiles}
          >
            Edit PMI Sheet
          </EditSheetAction>
        ) : (
          view
        )}
      </CardActions>
      {isInspection && <CardActions>{view}</CardActions>}
    </DocumentCard>
  );
}
