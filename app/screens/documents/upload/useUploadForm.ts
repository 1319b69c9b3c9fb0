import type { Id } from '@/records/common';

import { useDraft } from '../useDraft';
import type { UploadValues, UploadType } from './uploadType';

/**
 * The name under which a failed upload is kept. That of an inspection is kept by its sheet, since both are sent together.
 */
export const uploadName = (fleet: string, id: Id | undefined, code: string | undefined) =>
  `upload for ${fleet} ${id}: ${code}`;

type Subject = { id: Id; name: string; record: object; type: UploadType };

/** Twelve weeks is the frequency of types without their own. */
const emptyForm = {
  file: [],
  day_to_day: false,
  freg_changed: 12,
  break_test_inteval: '12',
  tax_frequency: '',
  for_all: false,
  last_mot: '',
  mot_interval: '',
  expectedInspection: '',
  expected_mot_value: '',
};

/** The values with which the form opens, taken from the record. */
export const firstForm = ({ id, name, record, type }: Subject): UploadValues => ({
  Vehicles: id,
  vehicleNumber: name,
  services: type.code,
  ...emptyForm,
  ...type.seed?.(record, type.newestOf(record)),
});

/** The form of one document. When a record is loaded again, a new form begins; only the tick "day to day" stays. */
export function useUploadForm(fleet: string, { id, name, record, type }: Partial<Subject>) {
  const subject = id && name && record && type ? { id, name, record, type } : undefined;
  const [form, setForm, keep] = useDraft<UploadValues | undefined>(
    uploadName(fleet, id, type?.code),
    record,
    previous => (subject ? { ...firstForm(subject), day_to_day: previous?.day_to_day ?? false } : previous),
  );
  if (!subject || !form) return undefined;
  return {
    type: subject.type,
    record: subject.record,
    newest: subject.type.newestOf(subject.record),
    form,
    setForm,
    keep,
  };
}

export type UploadCase = NonNullable<ReturnType<typeof useUploadForm>>;
