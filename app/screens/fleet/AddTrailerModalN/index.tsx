import { PageModal } from '@/components/dialogs/PageModal';
import { CustomerEntry } from '@/components/inputs/CustomerEntry';
import { RecordFields } from '@/components/inputs/RecordFields';
import { lookingUp, RegistrationField } from '@/components/inputs/RegistrationField';
import { WheelPlanField } from '@/components/inputs/WheelPlanField';
import { FormBody } from '@/components/layout/FormBody';
import { HeadingBar } from '@/components/text/HeadingBar';
import { UserRole } from '@/constants/userRoles';
import { useLookUp } from '@/hooks/useLookUp';
import { required, useRecordForm } from '@/hooks/useRecordForm';
import { sayWhyAfter, textAbout, useSave } from '@/hooks/useSave';
import { useUnsent } from '@/hooks/useUnsent';
import { useWheelPlans } from '@/hooks/useWheelPlans';
import { useWindowState } from '@/hooks/useWindowState';
import { showAlert } from '@/platform/dialogs';
import { toasting } from '@/platform/toasts';
import { sameId } from '@/records/common';
import { answerOf, refusalText, type ApiEnvelope } from '@/services/api';
import { trailersService } from '@/services/trailersService';
import { findTrailer } from '@/services/vehicleEnquiry';
import { useAppSelector } from '@/store/hooks';
import { activeUser } from '@/store/selectors';

import type { AddRecordProps } from '../addRecordProps';
import { foundFacts, newTrailer, trailerParts, type TrailerValues } from './trailerParts';

const fewestLetters = 3;
const typingPauseMs = 1000;

/** The form for a new trailer. */
export const AddTrailerModalN = ({ isVisible, setIsVisible, onComplete }: AddRecordProps) => (
  <PageModal title="Add Trailer" isVisible={isVisible} onClose={() => setIsVisible(false)}>
    <TrailerForm onComplete={onComplete} />
  </PageModal>
);

/**
 * If the body says 400, another record is in the way, and the message must be closed. Everything else can be mended in the
 * form.
 */
const standsInTheWay = (refusal: unknown) =>
  ((answerOf(refusal)?.data ?? refusal) as ApiEnvelope | undefined)?.status === 400;

function TrailerForm({ onComplete }: Pick<AddRecordProps, 'onComplete'>) {
  const user = useAppSelector(activeUser);
  const isInstaller = user?.role === UserRole.Installer;
  const plans = useWheelPlans('trailer');
  // The registration is looked up as it was typed, but shown and saved in capitals.
  const { unsent = '', keepUnsent } = useUnsent<string>('registration of a new trailer');
  const [typed, setTyped] = useWindowState('typed', unsent);
  const form = useRecordForm<TrailerValues>(
    newTrailer,
    [
      required('registration_number', 'Enter Registration Number'),
      required('wheel_plan', 'Select wheel plan'),
      ...(isInstaller ? [required<TrailerValues>('client_id', 'Please select customer')] : []),
    ],
    'new trailer',
  );
  const { values, change, fill } = form;
  const { isSaving, save } = useSave();
  const lookUp = useLookUp({
    text: typed,
    isAsked: typed.length >= fewestLetters,
    ask: findTrailer,
    delayMs: typingPauseMs,
    onAnswer: found => fill(foundFacts(found)),
  });
  const plan = plans.options.find(({ id }) => sameId(id, values.wheel_plan));

  function changeRegistration(text: string) {
    setTyped(text);
    // Removes what the last look-up has filled in.
    fill({});
    change({ registration_number: text.toUpperCase() });
  }

  function submit() {
    if (!form.check({ tellsEach: true })) return;
    if (!plan) return showAlert('No any wheel plan available');
    void save({
      send: () => trailersService.addSignatoryTrailer(trailerParts(user, values, lookUp.answer)),
      onSaved: (answer, { isInFront }) => {
        toasting.showToast(textAbout(values.registration_number, answer.data?.msg, isInFront));
        onComplete();
      },
      onRefused(refusal, place) {
        if (place.isInFront && standsInTheWay(refusal)) showAlert(refusalText(refusal));
        else sayWhyAfter(`${values.registration_number} was not saved.`)(refusal, place);
      },
      keep() {
        form.keep();
        keepUnsent(typed);
      },
    });
  }

  return (
    <FormBody
      places={form.places}
      button={{
        text: 'Save Trailer',
        isLoading: isSaving || lookUp.isPending,
        progress: isSaving ? undefined : lookingUp,
        onPress: submit,
      }}
    >
      <HeadingBar title="Please insert trailer details" />
      <RecordFields
        form={form}
        fields={[
          isInstaller && { key: 'client_id', element: <CustomerEntry form={form} /> },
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
          { key: 'last_mot', label: 'Last MOT', isDisabled: true },
          { key: 'next_mot', label: 'Next MOT', isDisabled: true },
          { key: 'year_of_registration', label: 'Year of Registration', isDisabled: true },
          { key: 'make', label: 'Make', isDisabled: true },
          { key: 'model', label: 'Model' },
          { key: 'ownership_type', label: 'Ownership Type' },
          {
            key: 'wheel_plan',
            element: (
              <WheelPlanField
                plans={plans}
                plan={plan}
                onSelect={({ id }) => change({ wheel_plan: String(id) })}
              />
            ),
          },
        ]}
      />
    </FormBody>
  );
}
