import { useState } from 'react';

import { VehiclePicker } from '@/components/inputs/recordPickers';
import { useVehicleChoices } from '@/hooks/useVehicleChoices';
import { navigate, screens, type ScreenProps } from '@/navigation';

import { typesOfVehicle } from '../centres/vehicleTypes';
import { vehicleCentre } from '../centres/vehicleCentre';
import { DocumentCentre } from '../DocumentCentre';
import { useVehicleRecord } from '../useVehicleRecord';

export function DocumentCenterScreen({ route: { params = {} } }: ScreenProps<typeof screens.documentCenter>) {
  const { vehicleId, vehicleNumber, selectedEventType } = params;
  const vehicles = useVehicleChoices();
  const [vehicle, setVehicle] = useState(
    vehicleId && vehicleNumber ? { id: vehicleId, name: vehicleNumber } : undefined,
  );
  const { isMixer = false } = useVehicleRecord(vehicle?.id, vehicles.options);

  return (
    <DocumentCentre
      centre={vehicleCentre}
      types={typesOfVehicle(isMixer)}
      item={vehicle}
      picker={
        <VehiclePicker
          {...vehicles}
          selected={vehicle?.name}
          onSelect={({ id, vehicle_number }) => setVehicle({ id, name: vehicle_number })}
        />
      }
      selectedEventType={selectedEventType}
      onUpload={() =>
        navigate(screens.uploadDocumentCenter, {
          vehicleIdParam: vehicle?.id,
          vehicleNumberParam: vehicle?.name,
          isMixer,
        })
      }
    />
  );
}
