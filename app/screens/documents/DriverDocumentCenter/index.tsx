import { useState } from 'react';

import { DriverPicker } from '@/components/inputs/recordPickers';
import { useDriverChoices } from '@/hooks/useDriverChoices';
import { navigate, screens, type ScreenProps } from '@/navigation';
import { useAppSelector } from '@/store/hooks';
import { activeCompany } from '@/store/selectors';

import { driverCentre } from '../centres/driverCentre';
import { driverTypes } from '../centres/driverTypes';
import { DocumentCentre } from '../DocumentCentre';

export function DriverDocumentCenter({
  route: { params = {} },
}: ScreenProps<typeof screens.driverDocumentCenter>) {
  const { vehicleId: userId, driverId, vehicleNumber: name, selectedEventType } = params;
  const drivers = useDriverChoices(useAppSelector(activeCompany)?.id);
  const [driver, setDriver] = useState(
    userId && driverId && name ? { id: userId, driverId, name } : undefined,
  );

  return (
    <DocumentCentre
      centre={driverCentre}
      types={driverTypes}
      item={driver}
      picker={
        <DriverPicker
          {...drivers}
          selected={driver?.name}
          onSelect={({ id: driverId, user_id, full_name = '' }) =>
            user_id && setDriver({ id: user_id, driverId, name: full_name })
          }
        />
      }
      selectedEventType={selectedEventType}
      onUpload={() =>
        navigate(screens.driverDocumentCenterUpload, {
          driverIdParam: driver?.driverId,
          driverNewIdParam: driver?.driverId,
          driverNameParam: driver?.name,
        })
      }
    />
  );
}
