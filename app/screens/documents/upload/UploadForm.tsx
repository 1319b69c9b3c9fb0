import { useState, type ReactNode } from 'react';
import { ActivityIndicator } from 'react-native';

import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { FormBody } from '@/components/layout/FormBody';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { StepCard } from '@/components/layout/StepCard';
import { LoadFailure } from '@/components/lists/LoadFailure';
import { useAnswer } from '@/hooks/useAnswer';
import type { Id } from '@/records/common';
import type { PmiSheet } from '@/records/documents';
import type { Upload } from '@/services/api';
import { useAppSelector } from '@/store/hooks';
import { activeCompany, activeUser } from '@/store/selectors';
import { colors } from '@/theme';

import type { Item } from '../centres/centre';
import type { DocumentType } from '../centres/documentType';
import { formDay } from '../days';
import { ChoiceField } from '../fields/ChoiceField';
import { useSend } from '../useSend';
import { NotEligibleBanner } from './NotEligibleBanner';
import { isNotEligible, missingFields, uploadParts, type Case } from './rules';
import { UploadFields } from './UploadFields';
import type { UploadType } from './uploadType';
import { useUploadForm } from './useUploadForm';

/** What tells the uploads of vehicles and trailers apart. */
export type Fleet<Asset> = {
  /** "vehicles" or "trailers". */
  name: string;
  load: (id: Id) => Promise<Asset | undefined>;
  send: Upload;
  /** Shows the item's documents, with no way back into the form. */
  openCentre: (item: Item, selectedEventType: string) => void;
  /** An inspection goes on there, and is sent with its sheet. */
  openCheckForm: (params: { screenProps: PmiSheet; companyName?: string }) => void;
  /** What else a new sheet begins with. */
  sheet?: object;
};

type Props<Asset> = {
  fleet: Fleet<Asset>;
  /** Those that the item has. */
  types: (Pick<DocumentType<never>, 'value' | 'title' | 'icon' | 'key'> & { upload: UploadType<Asset> })[];
  /** A planner knows it by its id alone. */
  item?: { id: Id; name?: string };
  /** How the record is coming along that names it. */
  naming: Pick<ReturnType<typeof useAnswer>, 'isLoading' | 'hasFailed' | 'retry'>;
  picker: ReactNode;
  /** Code or key of the type to begin with. */
  typeParam?: string;
};

/** Records a new document of a vehicle or trailer. */
export function UploadForm<Asset>({ fleet, types, item, naming, picker, typeParam }: Props<Asset>) {
  // Each choice loads the record anew, also one of the same type. Another item has to be given its type again.
  const [choice, setChoice] = useState({ itemId: item?.id, code: typeParam, count: 1 });
  const { id, name } = item ?? {};
  const chosen =
    choice.itemId === id
      ? types.find(({ upload, key }) => choice.code && [upload.code, key].includes(choice.code))
      : undefined;
  const record = useAnswer(name && chosen && [id, chosen.value, choice.count].join(), () => fleet.load(id!));
  const awaited = name ? record : naming;
  const known = useUploadForm(fleet.name, { id, name, record: record.answer, type: chosen?.upload });

  const skipsInterval = useAppSelector(state => Boolean(activeUser(state)?.signatory?.skip_event_interval));
  const company = useAppSelector(activeCompany);
  const { isSending, progress, send, showMessage, messageModal } = useSend();
  const [isPicking, setIsPicking] = useState(false);
  const isWaiting = known && isNotEligible(known, skipsInterval);

  function submit() {
    if (!known || !chosen || !id || !name) return;
    const { type, newest, form } = known;
    const missing = missingFields(known, form);
    if (missing.length) return showMessage('Missing Fields', ['', ...missing].join('\n'));

    if (type.code === 'inspection') {
      const client_id = company?.id ?? '';
      const is_initial = newest.last ? '0' : '1';
      fleet.openCheckForm({
        screenProps: { ...form, client_id, is_initial, ...fleet.sheet },
        companyName: company?.company_name,
      });
      return;
    }

    const { documentName = `${type.name} document` } = type;
    send({
      about: name,
      request: onProgress => fleet.send(uploadParts(form), onProgress),
      done: type.done ?? `${documentName} uploaded successfully!`,
      onRead: () => fleet.openCentre({ id, name }, chosen.value),
      failed: `Failed to submit ${documentName}`,
      keep: known.keep,
    });
  }

  return (
    <HeaderWithTitleLayout title="Document Centre" isLoader={isSending}>
      <FormBody
        foot={
          known && !isWaiting ? (
            <ButtonWidget w={90} fontSize={16} isDisabled={isSending} isLoading={isPicking} onPress={submit}>
              {isSending ? `Uploading...${progress}` : known.type.code === 'inspection' ? 'Next' : 'Upload'}
            </ButtonWidget>
          ) : null
        }
      >
        <StepCard>
          {picker}
          {name && (
            <ChoiceField
              label="Document Type"
              data={types}
              value={chosen?.value}
              labelToShow={({ title }) => title}
              onSelect={({ upload }) => setChoice({ itemId: id, code: upload.code, count: choice.count + 1 })}
            />
          )}
        </StepCard>
        {awaited.isLoading && <ActivityIndicator accessibilityLabel="Loading" color={colors.primary} />}
        {awaited.hasFailed && <LoadFailure onRefresh={awaited.retry} />}
        {known && !isWaiting && (
          <UploadFields known={known} fleet={fleet.name} showMessage={showMessage} onPicking={setIsPicking} />
        )}
        {known && isWaiting && <NotEligibleBanner lines={sinceAndUntil(known)} />}
      </FormBody>
      {messageModal}
    </HeaderWithTitleLayout>
  );
}

const sinceAndUntil = ({ type: { name, shortName = name }, newest }: Case) =>
  Object.entries({ Last: newest.last, Next: newest.next }).flatMap(([which, day]) =>
    formDay(day) ? [`${which} ${shortName}: ${formDay(day)}`] : [],
  );
