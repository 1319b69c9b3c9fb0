import { asPage } from '@/hooks/usePagedList';
import { navigate, screens } from '@/navigation';
import { toasting } from '@/platform/toasts';
import type { DriverRecord } from '@/records/driver';
import { driverService } from '@/services/driverService';

import { AddDriverModalN } from '../AddDriverModalN';
import { FleetList, type FleetListOf } from '../FleetList';

function edit({ id, editable = true }: DriverRecord) {
  if (editable) navigate(screens.drivers.driverEditNewScreen, { id });
  else toasting.showToast('Driver is not editable');
}

const drivers: FleetListOf<DriverRecord> = {
  title: 'Drivers',
  addLabel: 'Add Driver',
  AddForm: AddDriverModalN,
  statuses: { active: 'active', inactive: 'inactive', all: undefined },
  async load(page, client_id, status) {
    const { data } = await driverService.getSignatoryDrivers(page, client_id, status);
    return asPage(data.drivers, {
      active: data.active_drivers_count,
      inactive: data.inactive_drivers_count,
    });
  },
  cardOf: item => ({
    title: item.user?.full_name,
    lines: [item.client?.company_name, item.user?.email],
    isActive: item.user?.status === 'active',
    status: item.user?.status,
    onPress: () => navigate(screens.drivers.driverDetailNewScreen, { item }),
    buttons: [
      { text: 'Edit details', onPress: () => edit(item) },
      {
        text: 'Assign Vehicle',
        onPress: () =>
          navigate(screens.drivers.assignVehicle, { driverId: item.id, driverName: item.user?.full_name }),
      },
    ],
  }),
};

export const AllDriversScreenNew = () => <FleetList list={drivers} />;
