import type { PmiDefectRow } from '@/records/documents';
import type { FormParts } from '@/utils/formParts';

export type DefectTables = Record<TableName, PmiDefectRow[]>;
export type TableName = 'immediate' | 'lessUrgent';

/** The names by which the rows of each table are sent. */
const sentAs: Record<TableName, Record<keyof PmiDefectRow, string>> = {
  immediate: {
    dfnr: 'immediate_dfnr',
    imNo: 'immediate_im_no',
    status: 'imstatus',
    actrf: 'immediate_actrf',
    rb: 'immediate_rb',
  },
  lessUrgent: { dfnr: 'lu_dfnr', imNo: 'lu_im_no', status: 'lu_imstatus', actrf: 'lu_actrf', rb: 'lu_rb' },
};

const tableNames = Object.keys(sentAs) as TableName[];

export const blankRow: PmiDefectRow = { dfnr: '', imNo: '', status: '', actrf: '', rb: '' };

/** Nobody has dealt with an open defect yet. */
export const newRow: PmiDefectRow = { ...blankRow, status: 'Open', actrf: '-', rb: '-' };

export const withField = (row: PmiDefectRow, field: keyof PmiDefectRow, value: string): PmiDefectRow =>
  field === 'status' && value === 'Open'
    ? { ...row, status: value, actrf: '-', rb: '-' }
    : { ...row, [field]: value };

const texts = ['dfnr', 'imNo', 'actrf', 'rb'] as const;

/** A row of a vehicle counts once something is entered; a trailer's once it has a status. */
const isBegun = (row: PmiDefectRow, isTrailer: boolean) =>
  isTrailer ? Boolean(row.status) : texts.some(field => row[field] && row[field] !== '-');

/** "immediate-0-dfnr": by which errors and places name a field of a row. */
export const cellKey = (table: TableName, index: number, field: keyof PmiDefectRow) =>
  [table, index, field].join('-');

/** What is missing in the rows that count. */
export const defectErrors = (tables: DefectTables, isTrailer: boolean): [key: string, error: string][] =>
  tableNames.flatMap(table =>
    tables[table].flatMap((row, index) => {
      if (!isBegun(row, isTrailer)) return [];
      const errors = texts
        .filter(field => !row[field])
        .map((field): [string, string] => [cellKey(table, index, field), 'This field is required']);
      return row.status
        ? errors
        : [...errors, [cellKey(table, index, 'status'), 'Status is required'] as [string, string]];
    }),
  );

/** Each value by its row's place in the table; what is empty leaves a gap. */
export const defectParts = (tables: DefectTables): FormParts =>
  tableNames.flatMap(table =>
    (Object.keys(blankRow) as (keyof PmiDefectRow)[]).flatMap(field =>
      tables[table].flatMap((row, index): FormParts =>
        row[field] ? [[`${sentAs[table][field]}[${index}]`, row[field]]] : [],
      ),
    ),
  );
