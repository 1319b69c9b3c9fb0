import { useState } from 'react';

import type { Id } from '@/records/common';

import type { UploadForm, UploadType } from './uploadType';

type Subject<Asset> = { id: Id; name: string; record: Asset; type: UploadType<Asset> };

/** Without a frequency of its own a type has the usual twelve weeks. */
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

/** As it opens, filled from the record. */
export const firstForm = <Asset>({ id, name, record, type }: Subject<Asset>): UploadForm => ({
  Vehicles: id,
  vehicleNumber: name,
  services: type.code,
  ...emptyForm,
  ...type.seed?.(record, type.newestOf(record)),
});

/**
 * The form of one document. Each record that is loaded for it begins a new one; of the one before, only the choice of
 * counting day by day stays.
 */
export function useUploadForm<Asset>({ record, type, ...item }: Partial<Subject<Asset>>) {
  const [draft, setDraft] = useState<{ record: Asset; form: UploadForm }>();
  const { id, name } = item;
  if (!record || !type || !id || !name) return undefined;

  const form =
    draft?.record === record
      ? draft.form
      : { ...firstForm({ id, name, record, type }), day_to_day: draft?.form.day_to_day ?? false };
  return {
    type,
    newest: type.newestOf(record),
    record,
    form,
    setForm: (changed: UploadForm) => setDraft({ record, form: changed }),
  };
}

export type UploadCase<Asset> = NonNullable<ReturnType<typeof useUploadForm<Asset>>>;
