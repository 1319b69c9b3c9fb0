import { useAnswer } from '@/hooks/useAnswer';
import type { Id } from '@/records/common';
import { driverService } from '@/services/driverService';

import { useDraft } from '../useDraft';
import { firstDriverForm, type DriverDocument, type DriverForm } from './driverDocuments';

/** The renewal of one document of a driver. Each `choice` loads the record again, and begins a new form. */
export function useDriverDocument(
  driverId: Id | undefined,
  document: DriverDocument | undefined,
  choice: number,
) {
  const { answer: driver, ...record } = useAnswer(
    driverId && document && [driverId, document.code, choice].join(),
    async () => (await driverService.getSingleDriverById(driverId!)).driver,
  );
  const [form, setForm, keep] = useDraft<DriverForm | undefined>(
    `${document?.code} of driver ${driverId}`,
    driver,
    () => document && driver && firstDriverForm(document, driver),
  );
  return {
    record,
    known: document && driver && form ? { document, driver, form, setForm, keep } : undefined,
  };
}
