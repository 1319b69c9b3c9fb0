import { useCallback, useState } from 'react';
import { View } from 'react-native';

import { InputWidget } from '@/components/inputs/InputWidget';
import { TickCheckBoxwidget } from '@/components/inputs/TickCheckBoxwidget';
import { CardSection } from '@/components/layout/CardSection';
import { FormBody } from '@/components/layout/FormBody';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { StepCard } from '@/components/layout/StepCard';
import { useFieldPlaces } from '@/hooks/useFieldPlaces';
import { useLeaveQuestion } from '@/components/dialogs/useLeaveQuestion';
import { useStableCallback } from '@/hooks/useStableCallback';
import { useUnsent } from '@/hooks/useUnsent';
import type { ScreenProps, screens } from '@/navigation';
import type { PmiDefectRow, PmiSheet } from '@/records/documents';
import { useAppSelector } from '@/store/hooks';
import { activeCompany, activeUser } from '@/store/selectors';

import { readDay } from '../days';
import { openCentre, type FleetOwner } from '../owners/owner';
import { inspection } from '../owners/sharedTypes';
import { uploadOnce } from '../upload/uploadOnce';
import { uploadName } from '../upload/useUploadForm';
import { useSend } from '../useSend';
import { CheckedBy } from './CheckedBy';
import {
  calculateTimeLapse,
  firstValues,
  sheetErrors,
  sheetParts,
  textOf,
  type SheetValues,
} from './checkSheet';
import { blankRow, type DefectTables, type TableName } from './defects';
import { DefectTable } from './DefectTable';
import { brakeTestSectionFields, commentOf, type PmiFormField } from './pmiFields';
import { SheetField } from './SheetField';

type Props = { owner: FleetOwner } & ScreenProps<typeof screens.pmiFormDocumentCenter>;

type Errors = Record<string, string>;

/** Only what was entered here; whatever the form begins with is there again by itself. */
type Draft = { changes: SheetValues; tables: DefectTables; hasBrakeTest: boolean };

const without = (errors: Errors, isMended: (key: string) => boolean) =>
  Object.keys(errors).some(isMended)
    ? Object.fromEntries(Object.entries(errors).filter(([key]) => !isMended(key)))
    : errors;

/** The check form of an inspection sheet, new or stored, and of its brake test. */
export function CheckForm({ owner, route: { params } }: Props) {
  const { screenProps, companyName, isEdit = false } = params;
  const { fleet, sheets: kind } = owner;
  const user = useAppSelector(activeUser);
  const client = useAppSelector(activeCompany);
  // The user's own company may not be the customer's.
  const companyId = user?.company?.id ?? client?.id;
  const { isSending, progress, send, isUnsent, showMessage, messageModal } = useSend(
    isEdit ? 'Updating...' : 'Uploading...',
  );
  const { list, content, setPlace, scrollToField } = useFieldPlaces<string>();
  const places = useStableCallback(setPlace);

  const { Vehicles, pmi_status, pmi_sheet_id } = screenProps;
  const { unsent, keepUnsent } = useUnsent<Draft>(
    `sheet ${[fleet, isEdit ? pmi_sheet_id : `new for ${Vehicles}`, pmi_status].join()}`,
  );
  const upload = useUnsent<PmiSheet>(uploadName(fleet, Vehicles, 'inspection'));

  const [first] = useState(() => firstValues(screenProps, companyName));
  const [changes, setChanges] = useState(unsent?.changes ?? {});
  const values = { ...first, ...changes };
  const [firstTables] = useState(() => tablesOf(screenProps, kind.isTrailer));
  const [tables, setTables] = useState(unsent?.tables ?? firstTables);
  const isTestStored = isEdit && Boolean(first.bt_done);
  const [hasBrakeTest, setHasBrakeTest] = useState(unsent?.hasBrakeTest ?? isTestStored);
  const [errors, setErrors] = useState<Errors>({});

  const isChanged =
    Object.keys(changes).length > 0 || tables !== firstTables || hasBrakeTest !== isTestStored;
  function keep(draft: Draft) {
    keepUnsent(draft);
    if (!isEdit) upload.keepUnsent(screenProps);
  }
  const draft = { changes, tables, hasBrakeTest };
  const leaveQuestion = useLeaveQuestion(() => isChanged && isUnsent() && draft, { keep });

  const change = useCallback((name: string, value: string) => {
    setChanges(held => ({ ...held, [name]: value }));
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

  /** Whether a field may not be changed, because it came filled. */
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
    // Whoever dates the brake test's check has made it.
    if (dateField === 'checked_by_date2') setChanges(held => ({ ...held, checked_by_name2: signatoryId }));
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

    const { vehicle, trailer, vehicleNumber } = screenProps;
    const id = vehicle?.id ?? trailer?.id ?? Vehicles;
    if (!id || !companyId || !user) return showMessage('Error', failed);
    const sheet = {
      ...values,
      checked_by_name: values.checked_by_name || signatoryId,
      time_lapse,
      bt_done: hasBrakeTest,
      vehicle_id: Vehicles,
      company_id: companyId,
      user_id: user.id,
    };
    const name = textOf(values, 'vehicle_registration') || vehicleNumber || '';
    send({
      about: name,
      request(onProgress) {
        const parts = sheetParts(kind, sheet, tables, hasBrakeTest);
        return isEdit
          ? kind.update(parts, onProgress)
          : uploadOnce(owner, { type: inspection, form: screenProps, parts, onProgress });
      },
      done: `PMI document ${isEdit ? 'updated' : 'uploaded'} successfully!`,
      onRead: () => openCentre(owner, { id, name }, 'PMI'),
      failed,
      refused: `${failed}. Please try again.`,
      keep: () => keep(draft),
    });
  }

  return (
    <HeaderWithTitleLayout title="PMI/BT Check Form" isLoader={isSending}>
      <FormBody
        places={{ list, content }}
        button={{
          text: isEdit ? 'Update' : 'Upload',
          isLoading: isSending,
          progress,
          onPress: submit,
        }}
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
      {leaveQuestion}
    </HeaderWithTitleLayout>
  );
}

const failed = 'Failed to submit PMI document';

/** The defects with which the form opens, including those of a stored sheet. */
function tablesOf({ defects }: PmiSheet, isTrailer: boolean): DefectTables {
  const rows = isTrailer ? [] : [blankRow];
  return { immediate: defects?.immediate ?? rows, lessUrgent: defects?.lessUrgent ?? rows };
}
