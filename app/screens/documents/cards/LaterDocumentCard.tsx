import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { navigate, screens } from '@/navigation';
import type { FollowUpDocument } from '@/records/documents';
import { colors, gap, spacing } from '@/theme';

import type { DayText } from '../days';
import type { DocumentType } from '../owners/documentType';
import type { Item, Owner } from '../owners/owner';
import { CardAction, CardActions, DateLine, DocumentCard } from './DocumentCard';
import { EditSheetAction } from './EditSheetAction';
import { isLaterOverdue } from './overdue';

type Props = {
  owner: Owner;
  types: DocumentType[];
  item: Item;
  row: FollowUpDocument;
  initial?: object;
};

/** A document that has renewed the first one of its type. */
export function LaterDocumentCard({ owner, types, item, row, initial }: Props) {
  const type = types.find(({ services }) => services.includes(row.service ?? ''));
  const isInspection = type?.value === 'PMI';
  const reasonService = owner.reasonOf(row, type);
  const paths = [...(row.path ?? []), row.sheet_path].filter(Boolean);
  // An empty `path` says that there are no files; without `path` there is at least the sheet.
  const hasFiles = paths.length > 0 && row.path?.length !== 0;

  /** Whether the due date is the one that counts now for this type, or for another type on the same card. */
  function isOverdue(due: DayText, measuredBy = type) {
    if (!row.latest || !initial || !measuredBy) return false;
    const { referenceOf = record => measuredBy.firstOf(record).currentDue } = measuredBy;
    return isLaterOverdue(due, referenceOf(initial), owner.mayHoldLonger);
  }

  const view = (
    <CardAction
      bg={colors.lightGreen}
      isDisabled={!hasFiles && !(owner.viewsEmpty && reasonService && !isInspection)}
      onPress={() =>
        navigate(screens.fileViewer, {
          paths,
          type: `${row.service} (${item.name})`,
          onLastButton: isInspection ? 'PMI Sheet' : undefined,
        })
      }
    >
      View Document
    </CardAction>
  );

  const isCpc = row.service === 'CPC Card';
  const { sheets } = owner;

  return (
    <DocumentCard heading={row.service}>
      {isCpc ? (
        <View style={styles.columns}>
          <DateColumn title="Actual Date" days={[row.last_mot, row.document_cpc?.last_expiry]} />
          <DateColumn
            title="Due Date"
            days={[row.next_mot, row.document_cpc?.next_expiry]}
            areOverdue={[
              isOverdue(row.next_mot),
              isOverdue(
                row.document_cpc?.next_expiry,
                types.find(({ value }) => value === 'CPC Cycle End'),
              ),
            ]}
          />
        </View>
      ) : (
        <>
          <DateLine label="Actual Date:" day={row.actual_mot ?? row.last_mot} />
          <DateLine label="Due Date:" day={row.next_mot} isOverdue={isOverdue(row.next_mot)} />
        </>
      )}
      {reasonService && (
        <CardActions>
          <CardAction isDisabled={!hasFiles} onPress={() => owner.replaceLater(item, row, reasonService)}>
            Update Document
          </CardAction>
          {isInspection && sheets ? (
            <EditSheetAction sheets={sheets} sheetId={row.pmi_sheet_id} item={item}>
              Edit PMI
            </EditSheetAction>
          ) : (
            view
          )}
        </CardActions>
      )}
      {(isInspection || !reasonService) && <CardActions>{view}</CardActions>}
    </DocumentCard>
  );
}

type ColumnProps = { title: string; days: [card: DayText, cycle: DayText]; areOverdue?: [boolean, boolean] };

/** The dates of a qualification card, which renews its own and the end of the training cycle. */
const DateColumn = ({ title, days, areOverdue = [false, false] }: ColumnProps) => (
  <View style={styles.column}>
    <ThemedText>{title}</ThemedText>
    <DateLine label="CPC Expiry:" day={days[0] || 'N/A'} isOverdue={areOverdue[0]} isNarrow />
    <DateLine label="Cycle End:" day={days[1] || 'N/A'} isOverdue={areOverdue[1]} isNarrow />
  </View>
);

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', gap: spacing(2.5) },
  column: { flex: 1, gap: gap.lines },
});
