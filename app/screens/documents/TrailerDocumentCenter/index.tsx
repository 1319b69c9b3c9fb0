import { useState } from 'react';

import { TrailerPicker } from '@/components/inputs/recordPickers';
import { useTrailerChoices } from '@/hooks/useTrailerChoices';
import { navigate, screens, type ScreenProps } from '@/navigation';

import { trailerCentre } from '../centres/trailerCentre';
import { trailerTypes } from '../centres/trailerTypes';
import { DocumentCentre } from '../DocumentCentre';

export function TrailerDocumentCenter({
  route: { params = {} },
}: ScreenProps<typeof screens.trailerDocumentCenter>) {
  const { vehicleId, vehicleNumber, selectedEventType } = params;
  const trailers = useTrailerChoices();
  const [trailer, setTrailer] = useState(
    vehicleId && vehicleNumber ? { id: vehicleId, name: vehicleNumber } : undefined,
  );

  return (
    <DocumentCentre
      centre={trailerCentre}
      types={trailerTypes}
      item={trailer}
      picker={
        <TrailerPicker
          {...trailers}
          selected={trailer?.name}
          onSelect={({ id, registration_number }) => setTrailer({ id, name: registration_number })}
        />
      }
      selectedEventType={selectedEventType}
      onUpload={() =>
        navigate(screens.uploadTrailerDocumentCenter, {
          vehicleIdParam: trailer?.id,
          vehicleNumberParam: trailer?.name,
        })
      }
    />
  );
}
