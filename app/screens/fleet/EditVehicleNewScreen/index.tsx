import type { screens, ScreenProps } from '@/navigation';
import { CustomerField } from '@/components/inputs/CustomerField';
import { EditForm } from '@/components/layout/EditForm';
import { EditRecord } from '@/components/layout/EditRecord';
import { UserRole } from '@/constants/userRoles';
import { required } from '@/hooks/useRecordForm';
import type { Id } from '@/records/common';
import type { VehicleRecord } from '@/records/vehicle';
import { vehicleService } from '@/services/vehicleService';
import { vehiclesManagementService } from '@/services/vehiclesManagementService';
import { useAppSelector } from '@/store/hooks';
import { activeRole } from '@/store/selectors';
import { KeyboardType } from '@/theme';

import { WheelPlanEntry } from '../WheelPlanEntry';

const valuesOf = (vehicle: VehicleRecord) => ({
  year_of_registration: vehicle.year_of_registration,
  registration_number: vehicle.vehicle_number,
  make: vehicle.manufacturer,
  model: vehicle.model,
  color: vehicle.color,
  reasonText: '',
  client_name: vehicle.company_name,
  wheel_plan_id: vehicle.wheel_plan_id as Id | undefined,
  status: vehicle.status,
});
type Values = ReturnType<typeof valuesOf>;

async function loadVehicle(id: Id) {
  const { data } = await vehicleService.getVehicleV3ById(id);
  return data.vehicle_number ? data : undefined;
}

export const EditVehicleNewScreen = ({ route }: ScreenProps<typeof screens.editVehicleNew>) => (
  <EditRecord title="Edit Vehicle" id={route.params.id} load={loadVehicle}>
    {vehicle => <VehicleForm vehicle={vehicle} id={route.params.id} />}
  </EditRecord>
);

/** Saves a vehicle. Emptied fields are sent as "-", since the back end keeps the old value of an empty one. */
const save = (id: Id, { client_name: _, status, wheel_plan_id, ...values }: Values) =>
  vehiclesManagementService.updateSignatoryVehicle({
    ...values,
    id,
    status: status?.toLowerCase() ?? '',
    wheel_plan_id: wheel_plan_id ?? '',
    year_of_registration: values.year_of_registration || '-',
    make: values.make || '-',
    model: values.model || '-',
    color: values.color || '-',
  });

function VehicleForm({ vehicle, id }: { vehicle: VehicleRecord; id: Id }) {
  const isInstaller = useAppSelector(activeRole) === UserRole.Installer;

  return (
    <EditForm<Values>
      noun="vehicle"
      id={id}
      name={vehicle.vehicle_number}
      saveText="Update Vehicle"
      inactive="disabled"
      editable={vehicle.editable}
      stored={valuesOf(vehicle)}
      rules={[required('registration_number', 'Enter Registration Number')]}
      send={values => save(id, values)}
      fieldsOf={({ values, change }) => [
        { key: 'registration_number', label: 'Registration Number', isDisabled: true },
        { key: 'make', label: 'Make' },
        { key: 'model', label: 'Model' },
        isInstaller && {
          key: 'client_name',
          element: <CustomerField label="Customer" selected={values.client_name} />,
        },
        {
          key: 'year_of_registration',
          label: 'Year of Registration',
          keyboardType: KeyboardType.numeric,
          maxLength: 4,
        },
        { key: 'color', label: 'Colour' },
        {
          key: 'wheel_plan_id',
          element: (
            <WheelPlanEntry
              kind="vehicle"
              chosen={values.wheel_plan_id}
              stored={vehicle.wheel_plan}
              onSelect={wheel_plan_id => change({ wheel_plan_id })}
            />
          ),
        },
      ]}
    />
  );
}
