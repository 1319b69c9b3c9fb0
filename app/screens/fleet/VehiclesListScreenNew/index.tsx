import { AddVehicleModal } from '@/components/dialogs/AddVehicleModal';
import { asPage } from '@/hooks/usePagedList';
import { navigate, screens } from '@/navigation';
import type { VehicleRecord } from '@/records/vehicle';
import { vehicleService } from '@/services/vehicleService';

import { FleetList, type FleetListOf } from '../FleetList';

const vehicles: FleetListOf<VehicleRecord> = {
  title: 'Vehicles',
  addLabel: 'Add Vehicle',
  AddForm: AddVehicleModal,
  statuses: { active: 'active', inactive: 'disabled', all: 'all' },
  async load(page, client_id, status) {
    const { data } = await vehicleService.getVehiclesV3Custom(page, client_id, status);
    return asPage(data, { active: data.active_count ?? 0, inactive: data.inactive_count ?? 0 });
  },
  cardOf: item => ({
    title: item.vehicle_number,
    lines: [item.manufacturer, item.model, item.year_of_registration],
    isActive: item.status === 'active',
    status: item.status === 'active' ? 'active' : 'Inactive',
    onPress: () => navigate(screens.vehicleDetailNew, { item }),
    buttons: [{ text: 'Edit', onPress: () => navigate(screens.editVehicleNew, { id: item.id }) }],
  }),
};

export const VehiclesListScreenNew = () => <FleetList list={vehicles} />;
