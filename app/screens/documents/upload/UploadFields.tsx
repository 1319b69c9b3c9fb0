import type { ReactNode } from 'react';
import { View } from 'react-native';

import { TickCheckBoxwidget } from '@/components/inputs/TickCheckBoxwidget';
import { StepCard } from '@/components/layout/StepCard';

import { ChoiceField } from '../fields/ChoiceField';
import { DayField } from '../fields/DayField';
import { FileField } from '../fields/FileField';
import {
  daysOffered,
  expectedFieldOf,
  shownExpectedDate,
  shownFields,
  withActualDate,
  withDayToDay,
  withFrequency,
  withStatus,
} from './rules';
import { asText, withHeld, type FieldName } from './uploadType';
import type { UploadCase } from './useUploadForm';

type Props = {
  known: UploadCase;
  /** "vehicles" or "trailers". */
  fleet: string;
  showMessage: (title: string, text: string) => void;
  onPicking: (isPicking: boolean) => void;
};

/** The fields for a new document, which depend on its type. */
export function UploadFields({ known, fleet, showMessage, onPicking }: Props) {
  const { type, newest, record, form, setForm } = known;
  const { name, status, frequency, mostFiles = 1 } = type;

  const fields: Record<FieldName, ReactNode> = {
    status: status && (
      <ChoiceField
        label={status.label}
        data={status.options}
        value={form[status.field]}
        isDisabled={status.isLocked(newest, record)}
        onSelect={({ value }) => setForm(withStatus(known, form, status.field, asText(value)))}
      />
    ),
    last: <DayField label={`Last ${name}`} value={newest.last} />,
    actual: (
      <DayField
        label={`Actual ${name}`}
        value={form.last_mot}
        {...daysOffered(known, form, 'actual')}
        onPick={day => setForm(withActualDate(known, form, day))}
      />
    ),
    expected: (
      <DayField
        label={`Expected ${name}`}
        placeholder={type.expectedPrompt}
        value={shownExpectedDate(known, form)}
        {...daysOffered(known, form, 'expected')}
        isDisabled={!type.isExpectedOpen?.(newest, form)}
        onPick={day => setForm({ ...form, [expectedFieldOf(type)]: day })}
      />
    ),
    dueDate: (
      <DayField
        label={`${name} Due Date`}
        value={form.dvs_due_date}
        {...daysOffered(known, form, 'dueDate')}
        isDisabled={!form.last_mot}
        onPick={dvs_due_date => setForm({ ...form, dvs_due_date })}
      />
    ),
    frequency: frequency && (
      <ChoiceField
        label="Frequency"
        data={withHeld(frequency.options, asText(newest.frequency))}
        value={form[frequency.field] || newest.frequency}
        onSelect={({ value }) => setForm(withFrequency(known, form, asText(value)))}
      />
    ),
    file: (
      <FileField
        label={mostFiles > 1 ? `Upload Documents (Max ${mostFiles})` : undefined}
        isRequired={type.code === 'inspection'}
        prompt={type.filePrompt}
        limit={mostFiles}
        files={form.file}
        onChange={file => setForm({ ...form, file })}
        showMessage={showMessage}
        onPicking={onPicking}
      />
    ),
    dayToDay: (
      <TickCheckBoxwidget
        text="Calculate due-date day to day?"
        isChecked={form.day_to_day}
        setIsChecked={isChecked => setForm(withDayToDay(known, form, isChecked))}
      />
    ),
    forAll: (
      <TickCheckBoxwidget
        text={`Change frequency for all ${fleet}?`}
        isChecked={form.for_all}
        setIsChecked={for_all => setForm({ ...form, for_all })}
      />
    ),
  };

  return (
    <StepCard>
      {shownFields(known, form).map(field => (
        <View key={field}>{fields[field]}</View>
      ))}
    </StepCard>
  );
}
