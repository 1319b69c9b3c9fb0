import { VehiclePicker } from '@/components/inputs/recordPickers';
import { useAnswer } from '@/hooks/useAnswer';
import { useVehicleChoices } from '@/hooks/recordChoices';
import { navigate, screens } from '@/navigation';
import { sameId, type Id } from '@/records/common';
import { documentService } from '@/services/documentService';
import { vehicleService } from '@/services/vehicleService';
import { useAppSelector } from '@/store/hooks';

import { pmiSectionFields } from '../inspectionSheet/pmiFields';
import { asListing, keyOfRow, type FleetOwner, type Item } from './owner';
import { typesOfVehicle } from './vehicleTypes';

const loadVehicle = async (id: Id) => (await vehicleService.getVehicleV3ById(id)).data;

/** The vehicle's record. Until it is loaded, what the picker or planner knows has to do. */
function useVehicle({ id, name, isMixer }: Partial<Item>) {
  const offered = useAppSelector(state => state.vehicleChecks.dropdownVehicles);
  const { answer, ...naming } = useAnswer(id, () => loadVehicle(id!));
  const known = offered.find(option => sameId(option.id, id));
  const is_mixer = answer?.is_mixer ?? known?.is_mixer;
  const isKnownMixer = is_mixer ? is_mixer === 'yes' : isMixer;
  return {
    name: name ?? (answer ?? known)?.vehicle_number,
    naming,
    isMixer: isKnownMixer,
    types: typesOfVehicle(isKnownMixer),
  };
}

export const vehicles: FleetOwner = {
  fleet: 'vehicles',
  pickerLabel: 'Vehicles (Only Active)',
  Picker: ({ onPick, ...look }) => (
    <VehiclePicker
      {...useVehicleChoices()}
      {...look}
      onSelect={({ id, vehicle_number }) => onPick({ id, name: vehicle_number })}
    />
  ),
  useRecord: useVehicle,
  loadRecord: loadVehicle,

  centre: screens.documentCenter,
  title: 'Documents',
  prompt: 'Select Vehicle',
  typePrompt: 'Select Document Type',
  cardOrder: [
    'MOT',
    'PMI',
    'Service',
    'TAX',
    'Brake Test',
    'Anti Freeze',
    'Insurance',
    'DVS',
    'Tacho 2 Year Check',
    'Mixer',
  ],
  load: async (...query) => asListing(await documentService.getDocumentCenterDocs(...query)),
  judgesAlone: true,
  viewsEmpty: true,

  openUpload: ({ id, name, isMixer }) =>
    navigate(screens.uploadDocumentCenter, { vehicleIdParam: id, vehicleNumberParam: name, isMixer }),
  upload: documentService.postPMIDocumentCenter,
  sheets: {
    fields: pmiSectionFields,
    isTrailer: false,
    load: documentService.getPMIDataFromId,
    open: params => navigate(screens.pmiFormDocumentCenter, params),
    update: documentService.updatePMIDataFromId,
  },

  replaceFirst: ({ id, name }, { key }) =>
    navigate(screens.updateDocumentCenterDoc, { isInitial: true, vehicleId: id, reasonService: key, name }),
  replaceLater: ({ name }, { id }, reasonService) =>
    navigate(screens.updateDocumentCenterDoc, { vehicel_document_id: id, reasonService, name }),
  reasonOf: keyOfRow,
  replacement: {
    first: { send: documentService.updateInitialDocCenterDoc, idField: 'vehicle_id' },
    later: { send: documentService.updateDocumentCenterDoc, idField: 'vehicel_document_id' },
    typeField: 'reasonService',
    missing: { title: 'Validation', file: 'Please select document.', reason: 'Please enter a reason.' },
  },
};
