import { useState } from 'react';

import { VehiclePicker } from '@/components/inputs/recordPickers';
import { useVehicleChoices } from '@/hooks/useVehicleChoices';
import { navigate, resetTo, screens, type ScreenProps } from '@/navigation';
import type { VehicleRecord } from '@/records/vehicle';
import { documentService } from '@/services/documentService';

import { typesOfVehicle } from '../centres/vehicleTypes';
import { FieldLabel } from '../fields/FieldLabel';
import { UploadForm, type Fleet } from '../upload/UploadForm';
import { loadVehicle, useVehicleRecord } from '../useVehicleRecord';

const vehicles: Fleet<VehicleRecord> = {
  name: 'vehicles',
  load: loadVehicle,
  send: documentService.postPMIDocumentCenter,
  openCentre: ({ id, name }, selectedEventType) =>
    resetTo(screens.mainStack, [
      screens.documentCenter,
      { vehicleId: id, vehicleNumber: name, selectedEventType },
    ]),
  openCheckForm: params => navigate(screens.pmiFormDocumentCenter, params),
};

export function DocumentUpload({ route: { params = {} } }: ScreenProps<typeof screens.uploadDocumentCenter>) {
  const { vehicleIdParam, vehicleNumberParam, typeParam, isMixer } = params;
  const choices = useVehicleChoices();
  const [picked, setPicked] = useState({ id: vehicleIdParam, name: vehicleNumberParam });
  const vehicle = useVehicleRecord(picked.id, choices.options);
  const name = picked.name ?? vehicle.name;

  return (
    <UploadForm
      fleet={vehicles}
      types={typesOfVehicle(vehicle.isMixer ?? Boolean(isMixer && picked.id === vehicleIdParam))}
      item={picked.id ? { id: picked.id, name } : undefined}
      naming={vehicle.loading}
      typeParam={typeParam}
      picker={
        <FieldLabel text="Vehicles (Only Active)">
          <VehiclePicker
            {...choices}
            width={80}
            selected={name}
            onSelect={({ id, vehicle_number }) => setPicked({ id, name: vehicle_number })}
          />
        </FieldLabel>
      }
    />
  );
}
