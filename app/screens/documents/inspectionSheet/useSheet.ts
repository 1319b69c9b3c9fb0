import { useCallback, useState } from 'react';

import { useUnsent } from '@/hooks/useUnsent';
import type { ScreenProps, screens } from '@/navigation';
import type { PmiDefectRow, PmiSheet } from '@/records/documents';

import type { FleetOwner } from '../owners/owner';
import { uploadName } from '../upload/useUploadForm';
import { firstValues, sheetErrors, textOf, type SheetValues } from './checkSheet';
import { blankRow, type DefectTables, type TableName } from './defects';

type Errors = Record<string, string>;

/** Only what was entered here; whatever the form begins with is there again by itself. */
type Draft = { changes: SheetValues; tables: DefectTables; hasBrakeTest: boolean };

/** The defects with which the form opens, including those of a stored sheet. */
function tablesOf({ defects }: PmiSheet, isTrailer: boolean): DefectTables {
  const rows = isTrailer ? [] : [blankRow];
  return { immediate: defects?.immediate ?? rows, lessUrgent: defects?.lessUrgent ?? rows };
}

const without = (errors: Errors, isMended: (key: string) => boolean) =>
  Object.keys(errors).some(isMended)
    ? Object.fromEntries(Object.entries(errors).filter(([key]) => !isMended(key)))
    : errors;

/** What an inspection sheet says, and what is wrong with it. */
export function useSheet(
  { fleet, sheets: kind }: FleetOwner,
  {
    screenProps,
    companyName,
    isEdit = false,
  }: ScreenProps<typeof screens.pmiFormDocumentCenter>['route']['params'],
) {
  const { Vehicles, pmi_status, pmi_sheet_id } = screenProps;
  const { unsent, keepUnsent } = useUnsent<Draft>(
    `sheet ${[fleet, isEdit ? pmi_sheet_id : `new for ${Vehicles}`, pmi_status].join()}`,
  );
  // A stored sheet leaves the files of a refused new one where they are.
  const upload = useUnsent<PmiSheet>(isEdit ? '' : uploadName(fleet, Vehicles, 'inspection'));

  const [first] = useState(() => firstValues(screenProps, companyName));
  const [changes, setChanges] = useState(unsent?.changes ?? {});
  const values = { ...first, ...changes };
  const [firstTables] = useState(() => tablesOf(screenProps, kind.isTrailer));
  const [tables, setTables] = useState(unsent?.tables ?? firstTables);
  const isTestStored = isEdit && Boolean(first.bt_done);
  const [hasBrakeTest, setHasBrakeTest] = useState(unsent?.hasBrakeTest ?? isTestStored);
  const [errors, setErrors] = useState<Errors>({});

  return {
    values,
    tables,
    hasBrakeTest,
    setHasBrakeTest,
    isTestStored,
    errors,

    change: useCallback((name: string, value: unknown) => {
      setChanges(held => ({ ...held, [name]: value }));
      setErrors(held => without(held, key => key === name));
    }, []),
    changeRows: useCallback(
      (table: TableName, changeOf: (rows: PmiDefectRow[]) => PmiDefectRow[], cell?: string) => {
        setTables(held => ({ ...held, [table]: changeOf(held[table]) }));
        setErrors(held => without(held, key => (cell ? key === cell : key.startsWith(`${table}-`))));
      },
      [],
    ),

    /** Whether a field may not be changed, because it came filled. */
    isLocked: (name: string) =>
      Boolean(textOf(first, name)) &&
      (['vehicle_registration', 'operator'].includes(name) ||
        (name === 'date_of_pmi' && (isEdit || Boolean(screenProps.last_mot))) ||
        (isEdit && ['odometer_reading', 'pmi_provider'].includes(name))),

    /** Shows all errors, and gives the field of the first one. */
    check() {
      const found = sheetErrors(kind, values, tables, hasBrakeTest);
      setErrors(found);
      return Object.keys(found).at(0);
    },

    isChanged: Object.keys(changes).length > 0 || tables !== firstTables || hasBrakeTest !== isTestStored,
    /** Files what was entered for the next visit. A new sheet needs the upload that it began with, too. */
    keep() {
      keepUnsent({ changes, tables, hasBrakeTest });
      upload.keepUnsent(screenProps);
    },
  };
}
