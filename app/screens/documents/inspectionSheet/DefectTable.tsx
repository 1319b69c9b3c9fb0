import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { VectorIconBtn } from '@/components/buttons/VectorIconBtn';
import { IconWidget } from '@/components/icons/IconWidget';
import { FieldError } from '@/components/inputs/input/FieldError';
import { InputWidget } from '@/components/inputs/InputWidget';
import { ThemedText } from '@/components/text/ThemedText';
import { PressCover } from '@/platform/PressCover';
import type { PmiDefectRow } from '@/records/documents';
import { colors, fonts, gap, KeyboardType, radius, spacing, widthRatio } from '@/theme';

import { AddButton } from '../fields/AddButton';
import { ChoiceField } from '../fields/ChoiceField';
import { cellKey, newRow, withField, type TableName } from './defects';

type Errors = Record<string, string>;
type SetPlace = (key: string, place: View | null) => void;
/** `cell` is the field that has changed; without it, rows were added or removed. */
type ChangeRows = (table: TableName, change: (rows: PmiDefectRow[]) => PmiDefectRow[], cell?: string) => void;

type Props = {
  table: TableName;
  title: string;
  rows: PmiDefectRow[];
  errors: Errors;
  /** The first row can't be removed. */
  keepsFirst: boolean;
  /** Must stay the same function from one drawing to the next. */
  onChange: ChangeRows;
  setPlace: SetPlace;
};

/** A table of defects that an inspection has found. */
export const DefectTable = memo(function DefectTable({
  table,
  title,
  rows,
  errors,
  keepsFirst,
  onChange,
  setPlace,
}: Props) {
  return (
    <View style={styles.table}>
      <ThemedText fontFamily={fonts.ltHeavy}>{title}</ThemedText>
      {rows.map((row, index) => (
        <DefectRow
          key={index}
          table={table}
          index={index}
          row={row}
          errors={errors}
          isRemovable={index > 0 || !keepsFirst}
          onChange={onChange}
          setPlace={setPlace}
        />
      ))}
      <AddButton
        leftIcon={<IconWidget name="plus" size={4} />}
        accessibilityLabel={`Add Row, ${title}`}
        onPress={() => onChange(table, held => [...held, newRow])}
      >
        Add Row
      </AddButton>
      {/* Once a row is removed, the next one's bin moves under the thumb. */}
      <PressCover key={rows.length} />
    </View>
  );
});

const statusOptions = [
  { label: 'Open', value: 'Open' },
  { label: 'Closed', value: 'Closed' },
];

const columns = {
  dfnr: { label: 'Details of defects', placeholder: 'Enter details' },
  imNo: { label: 'IM No.', placeholder: 'Enter IM No.', keyboardType: KeyboardType.numeric },
  actrf: { label: 'Action taken', placeholder: 'Enter action taken' },
  rb: { label: 'Rectified by', placeholder: 'Enter name' },
};

type RowProps = Pick<Props, 'table' | 'errors' | 'onChange' | 'setPlace'> & {
  index: number;
  row: PmiDefectRow;
  isRemovable: boolean;
};

const DefectRow = memo(function DefectRow({
  table,
  index,
  row,
  errors,
  isRemovable,
  onChange,
  setPlace,
}: RowProps) {
  const change = (field: keyof PmiDefectRow, value: string) =>
    onChange(
      table,
      rows => rows.map((held, i) => (i === index ? withField(held, field, value) : held)),
      cellKey(table, index, field),
    );

  const text = (field: keyof typeof columns) => {
    const key = cellKey(table, index, field);
    return (
      <View ref={place => setPlace(key, place)} collapsable={false}>
        <InputWidget
          width={74}
          {...columns[field]}
          value={row[field]}
          error={errors[key]}
          isDisabled={row.status === 'Open' && (field === 'actrf' || field === 'rb')}
          onChangeText={value => change(field, value)}
        />
      </View>
    );
  };
  const statusKey = cellKey(table, index, 'status');

  return (
    <View style={styles.row}>
      {text('dfnr')}
      {text('imNo')}
      <View ref={place => setPlace(statusKey, place)} collapsable={false}>
        <ChoiceField
          width={74}
          label="Status"
          placeHolder="Select status"
          data={statusOptions}
          value={row.status}
          onSelect={({ value }) => change('status', value)}
        />
        <FieldError id={statusKey} error={errors[statusKey]} />
      </View>
      {text('actrf')}
      {text('rb')}
      {isRemovable && (
        <VectorIconBtn
          name="trash"
          size={5}
          color={colors.errorRed}
          accessibilityLabel={`Remove defect ${index + 1}`}
          onPress={() => onChange(table, rows => rows.filter((_, i) => i !== index))}
          style={styles.remove}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  table: { gap: gap.parts },
  row: {
    gap: spacing(2.5),
    width: widthRatio(80),
    padding: widthRatio(3),
    borderWidth: 1,
    borderColor: colors.outline,
    borderRadius: radius.field,
  },
  remove: { alignSelf: 'flex-end' },
});
