import { useCallback, useState } from 'react';

import { CustomerField } from '@/components/inputs/CustomerField';
import { SearchBar } from '@/components/inputs/SearchBar';
import { EmptyListComponent } from '@/components/lists/EmptyListComponent';
import { RecordList } from '@/components/lists/RecordList';
import { UserRole } from '@/constants/userRoles';
import { useOnReturn } from '@/hooks/useOnReturn';
import { usePagedList } from '@/hooks/usePagedList';
import type { TelematicsVehicle } from '@/records/telematics';
import { driverChecksService } from '@/services/driverChecksService';
import { useAppSelector } from '@/store/hooks';
import { activeRole, telematicsCompany } from '@/store/selectors';
import { containsText } from '@/utils/containsText';

import { VehicleDeviceListItem } from './VehicleDeviceListItem';

const vehiclesOf = async (company: string) => ({
  rows: (await driverChecksService.getVehiclesForConnectedDevice(company)).data,
});

/** The vehicles of a company with the state of their trackers. */
export function VehicleDeviceScreen() {
  const isInstaller = useAppSelector(activeRole) === UserRole.Installer;
  const ownCompany = useAppSelector(telematicsCompany);
  const [selectedC, setSelectedC] = useState('');
  const [search, setSearch] = useState('');
  const company = isInstaller ? selectedC : ownCompany;
  const vehicles = usePagedList<TelematicsVehicle>({
    key: company,
    load: company ? () => vehiclesOf(company) : null,
    // Empties the list at once for another customer: a tracker that is fitted from the old list would be saved under the
    // wrong name.
    onDevice: () => [],
  });
  useOnReturn(vehicles.refresh);

  const renderRow = useCallback(
    (vehicle: TelematicsVehicle) => (
      <VehicleDeviceListItem vehicle={vehicle} isInstaller={isInstaller} selectedC={selectedC} />
    ),
    [isInstaller, selectedC],
  );
  const found = vehicles.rows.filter(
    ({ device, registration_number }) =>
      containsText(device?.IMEI, search) || containsText(registration_number, search),
  );

  return (
    <RecordList
      title="Trackers"
      head={
        <>
          {isInstaller && (
            <CustomerField selected={selectedC} onSelect={({ company_name }) => setSelectedC(company_name)} />
          )}
          <SearchBar placeholder="Search here" value={search} onChange={setSearch} />
        </>
      }
      records={{ ...vehicles, rows: found }}
      renderRow={renderRow}
      empty={
        isInstaller && !company ? (
          <EmptyListComponent title="Select Customer" description="Their vehicles will be listed here" />
        ) : undefined
      }
    />
  );
}
