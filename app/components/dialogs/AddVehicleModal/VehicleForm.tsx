import { CustomerEntry } from '@/components/inputs/CustomerEntry';
import { DateTimeInputWidget } from '@/components/inputs/DateTimeInputWidget';
import { RecordFields, type RecordField } from '@/components/inputs/RecordFields';
import { lookingUp, RegistrationField } from '@/components/inputs/RegistrationField';
import { WheelPlanField } from '@/components/inputs/WheelPlanField';
import { FormBody } from '@/components/layout/FormBody';
import { HeadingBar } from '@/components/text/HeadingBar';
import { UserRole } from '@/constants/userRoles';
import { useLookUp } from '@/hooks/useLookUp';
import { required, useRecordForm } from '@/hooks/useRecordForm';
import { sayWhyAfter, textAbout, useSave } from '@/hooks/useSave';
import { useWheelPlans } from '@/hooks/useWheelPlans';
import { showAlert } from '@/platform/dialogs';
import { toasting } from '@/platform/toasts';
import { sameId, type Id } from '@/records/common';
import { findVehicle } from '@/services/vehicleEnquiry';
import { vehiclesManagementService, type VehicleAnswer } from '@/services/vehiclesManagementService';
import { useAppSelector } from '@/store/hooks';
import { activeRole } from '@/store/selectors';
import { KeyboardType } from '@/theme';
import { readDate, writeDate } from '@/utils/dates';
import { forAlphaNumaric } from '@/utils/texts';

import { datePattern, foundFacts } from './foundFacts';

export type VehicleFormProps = {
  /** The registration with which the short form begins. */
  vehicleNo?: string;
  /** For a driver who stands before the vehicle: dates can be picked, and the wheel plan comes first. */
  isShort?: boolean;
  /** Gets the new vehicle. By then, the form may be closed, or open for another one. */
  onComplete: (answer: VehicleAnswer) => void;
};

const typingPauseMs = 1000;
/** The wheel plan of most lorries, with which the full form begins. */
const usualPlan = '6x2-Normal';

const noFacts = {
  next_tax: '',
  last_mot: '',
  next_mot: '',
  make: '',
  model: '',
  year_of_registration: '',
  color: '',
};
type Values = typeof noFacts & {
  registration_number: string;
  wheel_plan?: Id;
  client_id?: Id;
  client_name?: string;
};

const dateFields = [
  { key: 'next_tax', label: 'Due Tax' },
  { key: 'last_mot', label: 'Last MOT', isPast: true },
  { key: 'next_mot', label: 'Next MOT' },
] as const;

const texts = {
  full: {
    year: 'Year of Registration',
    color: 'Colour',
    save: 'Save Vehicle',
    wrongDates: ['Invalid Date Range', 'Next MOT should be greater than or equal to Last MOT'],
  },
  short: {
    year: 'Enter Year of Reg',
    color: 'Color',
    save: 'Submit',
    wrongDates: ['Sorry', 'Next MOT should be greater than and equals to Last MOT'],
  },
} as const;

export function VehicleForm({ vehicleNo = '', isShort = false, onComplete }: VehicleFormProps) {
  const isInstaller = useAppSelector(activeRole) === UserRole.Installer;
  const plans = useWheelPlans('vehicle', !isShort);
  const form = useRecordForm<Values>(
    { ...noFacts, registration_number: vehicleNo.toUpperCase() },
    [
      required('registration_number', 'Please Enter Registration Number'),
      ...(isShort ? [required<Values>('wheel_plan', 'Please Select Wheel Plan')] : []),
    ],
    // The short form begins with a plate, not with another vehicle.
    isShort ? '' : 'new vehicle',
  );
  const { values, change, fill } = form;
  const { isSaving, save } = useSave();
  const text = texts[isShort ? 'short' : 'full'];
  const plan = plans.options.find(({ id, name }) =>
    values.wheel_plan ? sameId(id, values.wheel_plan) : !isShort && name === usualPlan,
  );

  const lookUp = useLookUp({
    text: values.registration_number,
    isAsked: values.registration_number !== '',
    ask: findVehicle,
    delayMs: typingPauseMs,
    onAnswer: found => fill(foundFacts(found, isShort)),
  });

  function changeRegistration(typed: string) {
    const registration_number = forAlphaNumaric(typed);
    if (registration_number === values.registration_number) return;
    // Takes away the dates of the vehicle that was looked up before.
    fill({});
    change({ ...(!isShort && noFacts), registration_number });
  }

  function submit() {
    if (!form.check()) return;
    if (!plan) return showAlert('No any wheel plan available');
    if (isInstaller && !values.client_id) return toasting.showToast('Please select customer');
    const [lastMot, nextMot] = [values.last_mot, values.next_mot].map(day => readDate(day, datePattern));
    if (lastMot && nextMot && nextMot < lastMot) {
      const [title, message] = text.wrongDates;
      return showAlert(title, message);
    }

    void save({
      send: () =>
        vehiclesManagementService.addSignatoryVehicle(
          values.registration_number.trim(),
          values.make || '-',
          values.model || '-',
          values.year_of_registration || '-',
          values.color || '-',
          'active',
          plan.id,
          values.next_tax,
          values.last_mot,
          values.next_mot,
          values.client_id,
        ),
      onSaved: (answer, { isInFront }) => {
        toasting.showToast(textAbout(values.registration_number, answer.data?.msg, isInFront));
        onComplete(answer);
      },
      onRefused: sayWhyAfter(`${values.registration_number} was not saved.`),
      keep: form.keep,
    });
  }

  const wheelPlan: RecordField<Values> = {
    key: 'wheel_plan',
    element: <WheelPlanField plans={plans} plan={plan} onSelect={({ id }) => change({ wheel_plan: id })} />,
  };

  return (
    <FormBody
      places={form.places}
      button={{
        text: text.save,
        isLoading: isSaving || lookUp.isPending,
        progress: isSaving ? undefined : lookingUp,
        onPress: submit,
      }}
    >
      <HeadingBar title="Please insert vehicle details" />
      <RecordFields
        form={form}
        fields={[
          {
            key: 'registration_number',
            element: (
              <RegistrationField
                value={values.registration_number}
                lookUp={lookUp}
                onChangeText={changeRegistration}
              />
            ),
          },
          isShort && wheelPlan,
          ...dateFields.map(({ key, label, ...field }) => ({
            key,
            element: (
              <DateTimeInputWidget
                mode="date"
                label={label}
                placeholder="--/--/----"
                height={6}
                isDisabled={!isShort}
                maximumDate={'isPast' in field ? new Date() : undefined}
                selectedDate={readDate(values[key], datePattern)}
                onChangeText={day => change({ [key]: writeDate(day, datePattern) })}
              />
            ),
          })),
          { key: 'make', label: 'Make' },
          isInstaller && { key: 'client_id', element: <CustomerEntry form={form} /> },
          {
            key: 'year_of_registration',
            label: text.year,
            keyboardType: KeyboardType.numeric,
            maxLength: 4,
          },
          { key: 'model', label: 'Model' },
          { key: 'color', label: text.color },
          !isShort && wheelPlan,
        ]}
      />
    </FormBody>
  );
}
