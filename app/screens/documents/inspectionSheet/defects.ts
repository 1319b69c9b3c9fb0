import type { PmiDefectRow } from '@/records/documents';
import type { FormParts } from '@/utils/formParts';

export type DefectTables = Record<TableName, PmiDefectRow[]>;
export type TableName = 'immediate' | 'lessUrgent';

/** The names under which the columns of each table are sent. */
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

/** An open defect has no "action taken" and no "rectified by" yet. */
export const newRow: PmiDefectRow = { ...blankRow, status: 'Open', actrf: '-', rb: '-' };

export const withField = (row: PmiDefectRow, field: keyof PmiDefectRow, value: string): PmiDefectRow =>
  field === 'status' && value === 'Open'
    ? { ...row, status: value, actrf: '-', rb: '-' }
    : { ...row, [field]: value };

const texts = ['dfnr', 'imNo', 'actrf', 'rb'] as const;

/** A row for a vehicle counts once something is entered, one for a trailer once it has a status. */
const isBegun = (row: PmiDefectRow, isTrailer: boolean) =>
  isTrailer ? Boolean(row.status) : texts.some(field => row[field] && row[field] !== '-');

/** Names one cell for errors and scrolling, as in "immediate-0-dfnr". */
export const cellKey = (table: TableName, index: number, field: keyof PmiDefectRow) =>
  [table, index, field].join('-');

/** What is missing in rows that count. */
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

/** The values of the tables by their row. Empty ones are left out, but keep their number. */
export const defectParts = (tables: DefectTables): FormParts =>
  tableNames.flatMap(table =>
    (Object.keys(blankRow) as (keyof PmiDefectRow)[]).flatMap(field =>
      tables[table].flatMap((row, index): FormParts =>
        row[field] ? [[`${sentAs[table][field]}[${index}]`, row[field]]] : [],
      ),
    ),
  );
