import { DriverPicker } from '@/components/inputs/recordPickers';
import { useDriverChoices } from '@/hooks/recordChoices';
import { navigate, screens } from '@/navigation';
import { documentService } from '@/services/documentService';
import { useAppSelector } from '@/store/hooks';
import { activeCompany } from '@/store/selectors';

import { driverTypes } from './driverTypes';
import { firstOf, type Owner } from './owner';

export const drivers: Owner = {
  Picker: ({ onPick, ...look }) => (
    <DriverPicker
      {...useDriverChoices(useAppSelector(activeCompany)?.id)}
      {...look}
      onSelect={({ id: driverId, user_id, full_name = '' }) =>
        user_id && onPick({ id: user_id, driverId, name: full_name })
      }
    />
  ),
  useRecord: () => ({ types: driverTypes }),

  centre: screens.driverDocumentCenter,
  title: 'Driver Documents',
  prompt: 'Select Driver',
  typePrompt: 'Select Event Type',
  load: async (...query) => {
    const { data, initial_data } = await documentService.getDriverDocumentCenterDocs(...query);
    return {
      rows: data?.documents,
      page: data?.current_page,
      lastPage: data?.last_page,
      extra: firstOf(initial_data),
    };
  },
  mayHoldLonger: true,
  openUpload: ({ driverId, name }) =>
    navigate(screens.driverDocumentCenterUpload, {
      driverIdParam: driverId,
      driverNewIdParam: driverId,
      driverNameParam: name,
    }),

  replaceFirst: ({ name }, { key }, { id }) =>
    navigate(screens.updateDriverDocumentCenterDoc, {
      isInitial: true,
      driver_document_id: id,
      reasonService: key,
      name,
    }),
  replaceLater: ({ name }, { id }, reasonService) =>
    navigate(screens.updateDriverDocumentCenterDoc, { driver_document_id: id, reasonService, name }),
  reasonOf: ({ service }) => service,
  replacement: {
    first: { send: documentService.updateInitialDriverDocCenterDoc, idField: 'driver_document_id' },
    later: { send: documentService.updateDriverDocumentCenterFollowDoc, idField: 'driver_document_id' },
    typeField: 'driver_service',
    missing: { title: 'Stop', file: 'Please Select A Document.', reason: 'Please Enter A Reason.' },
  },
};
