import { useState } from 'react';

import { TrailerPicker } from '@/components/inputs/recordPickers';
import { useAnswer } from '@/hooks/useAnswer';
import { useTrailerChoices } from '@/hooks/useTrailerChoices';
import { navigate, resetTo, screens, type ScreenProps } from '@/navigation';
import type { TrailerRecord } from '@/records/trailer';
import { documentService } from '@/services/documentService';
import { trailersService } from '@/services/trailersService';

import { trailerTypes } from '../centres/trailerTypes';
import { FieldLabel } from '../fields/FieldLabel';
import { UploadForm, type Fleet } from '../upload/UploadForm';

const trailers: Fleet<TrailerRecord> = {
  name: 'trailers',
  load: async id => (await trailersService.getSingleTrailerById(id)).data?.trailers,
  send: documentService.postUploadTrailerDocumentCenter,
  openCentre: ({ id, name }, selectedEventType) =>
    resetTo(screens.mainStack, [
      screens.trailerDocumentCenter,
      { vehicleId: id, vehicleNumber: name, selectedEventType },
    ]),
  openCheckForm: params => navigate(screens.trailerPMIDocumentCenter, params),
  sheet: { odometer_reading: 0 },
};

export function TrailerDocumentCenterUpload({
  route: { params = {} },
}: ScreenProps<typeof screens.uploadTrailerDocumentCenter>) {
  const { vehicleIdParam, vehicleNumberParam, typeParam } = params;
  const choices = useTrailerChoices();
  const [picked, setPicked] = useState({ id: vehicleIdParam, name: vehicleNumberParam });
  // A planner has only its id, and the picker active ones alone.
  const { answer: trailer, ...loading } = useAnswer(picked.name ? undefined : picked.id, () =>
    trailers.load(picked.id!),
  );
  const name = picked.name ?? trailer?.registration_number;

  return (
    <UploadForm
      fleet={trailers}
      types={trailerTypes}
      item={picked.id ? { id: picked.id, name } : undefined}
      naming={loading}
      typeParam={typeParam}
      picker={
        <FieldLabel text="Trailers (Only Active)">
          <TrailerPicker
            {...choices}
            width={80}
            selected={name}
            onSelect={({ id, registration_number }) => setPicked({ id, name: registration_number })}
          />
        </FieldLabel>
      }
    />
  );
}
