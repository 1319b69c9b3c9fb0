import { useCallback, useState } from 'react';
import { View } from 'react-native';

import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { InputWidget } from '@/components/inputs/InputWidget';
import { TickCheckBoxwidget } from '@/components/inputs/TickCheckBoxwidget';
import { CardSection } from '@/components/layout/CardSection';
import { FormBody } from '@/components/layout/FormBody';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { StepCard } from '@/components/layout/StepCard';
import { useFieldPlaces } from '@/hooks/useFieldPlaces';
import { useStableCallback } from '@/hooks/useStableCallback';
import type { PmiDefectRow, PmiSheet } from '@/records/documents';
import type { Upload } from '@/services/api';
import { useAppSelector } from '@/store/hooks';
import { activeCompany, activeUser } from '@/store/selectors';

import type { Item } from '../centres/centre';
import { readDay } from '../days';
import { useSend } from '../useSend';
import { CheckedBy } from './CheckedBy';
import {
  calculateTimeLapse,
  firstValues,
  sheetErrors,
  sheetParts,
  textOf,
  type SheetKind,
} from './checkSheet';
import { blankRow, type DefectTables, type TableName } from './defects';
import { DefectTable } from './DefectTable';
import { brakeTestSectionFields, commentOf, type PmiFormField } from './pmiFields';
import { SheetField } from './SheetField';

type Props = {
  kind: SheetKind & {
    upload: Upload;
    update: Upload;
    /** Shows the item's inspections, with no way back into the form. */
    openCentre: (item: Item) => void;
  };
  screenProps: PmiSheet;
  companyName?: string;
  isEdit?: boolean;
};

type Errors = Record<string, string>;

const without = (errors: Errors, isMended: (key: string) => boolean) =>
  Object.keys(errors).some(isMended)
    ? Object.fromEntries(Object.entries(errors).filter(([key]) => !isMended(key)))
    : errors;

/** The check of an inspection sheet, new or stored, and of the brake test that came with it. */
export function CheckForm({ kind, screenProps, companyName, isEdit = false }: Props) {
  const user = useAppSelector(activeUser);
  const company = useAppSelector(activeCompany);
  const { isSending, progress, send, showMessage, messageModal } = useSend();
  const { list, content, setPlace, scrollToField } = useFieldPlaces<string>();
  const places = useStableCallback(setPlace);

  const [first] = useState(() => firstValues(screenProps, companyName));
  const [values, setValues] = useState(first);
  const [tables, setTables] = useState<DefectTables>(() => {
    const rows = kind.isTrailer ? [] : [blankRow];
    return { immediate: rows, lessUrgent: rows, ...filledTables(screenProps) };
  });
  const isTestStored = isEdit && Boolean(first.bt_done);
  const [hasBrakeTest, setHasBrakeTest] = useState(isTestStored);
  const [errors, setErrors] = useState<Errors>({});

  const change = useCallback((name: string, value: string) => {
    setValues(held => ({ ...held, [name]: value }));
    setErrors(held => without(held, key => key === name));
  }, []);
  const changeRows = useCallback(
    (table: TableName, changeOf: (rows: PmiDefectRow[]) => PmiDefectRow[], cell?: string) => {
      setTables(held => ({ ...held, [table]: changeOf(held[table]) }));
      setErrors(held => without(held, key => (cell ? key === cell : key.startsWith(`${table}-`))));
    },
    [],
  );
  const showInfo = useStableCallback((info: string) => showMessage('', info));

  /** What came filled and isn't the checker's to change. */
  const isLocked = (name: string) =>
    Boolean(textOf(first, name)) &&
    (['vehicle_registration', 'operator'].includes(name) ||
      (name === 'date_of_pmi' && (isEdit || Boolean(screenProps.last_mot))) ||
      (isEdit && ['odometer_reading', 'pmi_provider'].includes(name)));

  const drawFields = (fields: PmiFormField[]) =>
    fields
      .filter(({ hidden }) => !hidden || screenProps.pmi_status === 'rejected')
      .map(field => (
        <View key={field.name} ref={place => setPlace(field.name, place)} collapsable={false}>
          <SheetField
            field={field}
            value={textOf(values, field.name)}
            comment={textOf(values, commentOf(field.name))}
            error={errors[field.name]}
            isLocked={isLocked(field.name)}
            onChange={change}
            onInfo={showInfo}
          />
        </View>
      ));

  const inspected = textOf(values, 'date_of_pmi');
  const time_lapse = calculateTimeLapse(inspected, textOf(values, 'checked_by_date'));

  const signatoryId = user?.signatory?.id;
  function dateCheck(dateField: string, day: string) {
    change(dateField, day);
    // Whoever dates the check of the brake test has made it.
    if (dateField === 'checked_by_date2') setValues(held => ({ ...held, checked_by_name2: signatoryId }));
  }
  const drawCheck = (dateField: string, minimumDate?: Date) => (
    <View ref={place => setPlace(dateField, place)} collapsable={false}>
      <CheckedBy
        date={textOf(values, dateField)}
        minimumDate={minimumDate}
        error={errors[dateField]}
        onPick={day => dateCheck(dateField, day)}
      />
    </View>
  );

  const defectTable = { errors, keepsFirst: !kind.isTrailer, onChange: changeRows, setPlace: places };

  function submit() {
    const found = sheetErrors(kind, values, tables, hasBrakeTest);
    setErrors(found);
    const [gap] = Object.keys(found);
    if (gap) return scrollToField(gap);

    const { vehicle, trailer, Vehicles, vehicleNumber } = screenProps;
    const id = vehicle?.id ?? trailer?.id ?? Vehicles;
    if (!id || !company?.id || !user) return showMessage('Error', failed);
    const sheet = {
      ...values,
      checked_by_name: values.checked_by_name || signatoryId,
      time_lapse,
      bt_done: hasBrakeTest,
      vehicle_id: Vehicles,
      company_id: company.id,
      user_id: user.id,
    };
    const name = textOf(values, 'vehicle_registration') || vehicleNumber || '';
    send({
      about: name,
      request: onProgress =>
        (isEdit ? kind.update : kind.upload)(sheetParts(kind, sheet, tables, hasBrakeTest), onProgress),
      done: `PMI document ${isEdit ? 'updated' : 'uploaded'} successfully!`,
      onRead: () => kind.openCentre({ id, name }),
      failed,
      refused: `${failed}. Please try again.`,
    });
  }

  const label = labels[isEdit ? 'edit' : 'new'];
  return (
    <HeaderWithTitleLayout title="PMI/BT Check Form" isLoader={isSending}>
      <FormBody
        places={{ list, content }}
        foot={
          <ButtonWidget w={90} fontSize={16} isDisabled={isSending} onPress={submit}>
            {isSending ? `${label.sending}${progress}` : label.send}
          </ButtonWidget>
        }
      >
        <StepCard>{drawFields(kind.fields)}</StepCard>
        <StepCard>
          <CardSection title="PMI DEFECTS">
            <DefectTable
              {...defectTable}
              table="immediate"
              title="Needing immediate attention"
              rows={tables.immediate}
            />
            <DefectTable
              {...defectTable}
              table="lessUrgent"
              title="Less urgent- for early attention"
              rows={tables.lessUrgent}
            />
          </CardSection>
        </StepCard>
        <StepCard>
          {drawCheck('checked_by_date', readDay(inspected))}
          <InputWidget
            width={80}
            label="Time lapse between PMI and PMI check:"
            value={time_lapse}
            isDisabled
          />
        </StepCard>
        <StepCard>
          <CardSection title="Brake Test">
            <TickCheckBoxwidget
              text="Has a brake test been carried out?"
              isChecked={hasBrakeTest}
              setIsChecked={setHasBrakeTest}
              isDisabled={isTestStored}
            />
          </CardSection>
          {hasBrakeTest && (
            <>
              {drawFields(brakeTestSectionFields)}
              {drawCheck('checked_by_date2')}
            </>
          )}
        </StepCard>
      </FormBody>
      {messageModal}
    </HeaderWithTitleLayout>
  );
}

const failed = 'Failed to submit PMI document';

const labels = {
  new: { send: 'Upload', sending: 'Uploading...' },
  edit: { send: 'Update', sending: 'Updating...' },
};

/** Those that a stored sheet brings. */
function filledTables({ defects = {} }: PmiSheet): Partial<DefectTables> {
  const { immediate, lessUrgent } = defects;
  return { ...(immediate && { immediate }), ...(lessUrgent && { lessUrgent }) };
}
