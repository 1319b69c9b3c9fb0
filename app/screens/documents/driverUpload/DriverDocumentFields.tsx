import { TickCheckBoxwidget } from '@/components/inputs/TickCheckBoxwidget';
import { StepCard } from '@/components/layout/StepCard';
import type { DriverRecord } from '@/records/driver';

import { DriverDriverDocumentType as codes } from '../owners/driverTypes';
import { farAway, readDay } from '../days';
import { ChoiceField } from '../fields/ChoiceField';
import { DayField } from '../fields/DayField';
import { FileField } from '../fields/FileField';
import { asText, taxFrequencyOptions as monthOptions, withHeld } from '../upload/uploadType';
import { withCheckFrequency, withLastDay, type DriverDocument, type DriverForm } from './driverDocuments';

type Props = {
  document: DriverDocument;
  driver: DriverRecord;
  form: DriverForm;
  setForm: (form: DriverForm) => void;
  showMessage: (title: string, text: string) => void;
  onPicking: (isPicking: boolean) => void;
};

/** The fields for the renewal of a driver's document. */
export function DriverDocumentFields({ document, driver, form, setForm, showMessage, onPicking }: Props) {
  const { service, title, name = title, isLastOpen } = document;
  const isRightToWork = service === codes.IMMIGRANT_EXPIRY_DATE;

  return (
    <StepCard>
      <DayField
        label={`Last ${name}`}
        value={form.last}
        maximumDate={isRightToWork ? new Date() : farAway}
        isDisabled={!isLastOpen?.(driver)}
        onPick={last => setForm(withLastDay(form, last))}
      />
      {service === codes.DRIVING_LICENCE_CHECK && (
        <ChoiceField
          label="Licence Frequency"
          placeHolder="Select Frequency"
          data={withHeld(monthOptions, asText(driver.license_frequency_week))}
          value={form.frequency}
          onSelect={({ value }) => setForm(withCheckFrequency(form, asText(value)))}
        />
      )}
      <DayField
        label={`Next ${name}`}
        value={form.next}
        minimumDate={readDay(form.last)}
        maximumDate={farAway}
        isDisabled={form.noLimit}
        onPick={next => setForm({ ...form, next })}
      />
      {isRightToWork && (
        <TickCheckBoxwidget
          text="No Limit"
          isChecked={form.noLimit}
          setIsChecked={noLimit => setForm({ ...form, noLimit, next: '' })}
        />
      )}
      {service === codes.CPC_CARD && (
        <>
          <DayField label="Last CPC Cycle End" value={form.lastCycle} />
          <DayField
            label="Next CPC Cycle End"
            value={form.nextCycle}
            minimumDate={readDay(form.lastCycle)}
            maximumDate={farAway}
            onPick={nextCycle => setForm({ ...form, nextCycle })}
          />
        </>
      )}
      <FileField
        isRequired
        files={form.file}
        onChange={file => setForm({ ...form, file })}
        showMessage={showMessage}
        onPicking={onPicking}
      />
    </StepCard>
  );
}
