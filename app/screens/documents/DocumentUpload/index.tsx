import { useState } from 'react';

import { VehiclePicker } from '@/components/inputs/recordPickers';
import { useVehicleChoices } from '@/hooks/useVehicleChoices';
import { navigate, resetTo, screens, type ScreenProps } from '@/navigation';
import { sameId } from '@/records/common';
import type { VehicleRecord } from '@/records/vehicle';
import { documentService } from '@/services/documentService';
import { vehicleService } from '@/services/vehicleService';

import { typesOfVehicle } from '../centres/vehicleTypes';
import { FieldLabel } from '../fields/FieldLabel';
import { UploadForm, type Fleet } from '../upload/UploadForm';

const vehicles: Fleet<VehicleRecord> = {
  name: 'vehicles',
  load: async id => (await vehicleService.getVehicleV3ById(id)).data,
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
  const vehicle = choices.options.find(({ id }) => sameId(id, picked.id));
  const name = picked.name ?? vehicle?.vehicle_number;

  return (
    <UploadForm
      fleet={vehicles}
      types={typesOfVehicle(vehicle ? vehicle.is_mixer === 'yes' : Boolean(isMixer))}
      item={picked.id ? { id: picked.id, name } : undefined}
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
