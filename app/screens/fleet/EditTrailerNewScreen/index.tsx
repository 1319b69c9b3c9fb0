import type { screens, ScreenProps } from '@/navigation';
import { CustomerField } from '@/components/inputs/CustomerField';
import { EditForm } from '@/components/layout/EditForm';
import { EditRecord } from '@/components/layout/EditRecord';
import { UserRole } from '@/constants/userRoles';
import { required } from '@/hooks/useRecordForm';
import type { Id } from '@/records/common';
import type { TrailerRecord } from '@/records/trailer';
import { trailersService } from '@/services/trailersService';
import { useAppSelector } from '@/store/hooks';
import { activeUser } from '@/store/selectors';

import { WheelPlanEntry } from '../WheelPlanEntry';

const valuesOf = (trailer: TrailerRecord) => ({
  registration_number: trailer.registration_number,
  make: trailer.make,
  model: trailer.model,
  ownership_type: trailer.ownership_type,
  wheel_plan: trailer.wheel_plan_id as Id | undefined,
  reasonText: '',
  status: trailer.status,
  client_id: String(trailer.client?.id ?? '') as Id,
});
type Values = ReturnType<typeof valuesOf>;

async function loadTrailer(id: Id) {
  const trailer = (await trailersService.getSingleTrailerById(id)).data?.trailers;
  return trailer?.registration_number ? trailer : undefined;
}

export const EditTrailerNewScreen = ({ route }: ScreenProps<typeof screens.editTrailerNewScreen>) => (
  <EditRecord title="Edit Trailer" id={route.params.id} load={loadTrailer}>
    {trailer => <TrailerForm trailer={trailer} />}
  </EditRecord>
);

function TrailerForm({ trailer }: { trailer: TrailerRecord }) {
  const user = useAppSelector(activeUser);

  return (
    <EditForm<Values>
      noun="trailer"
      id={trailer.id}
      name={trailer.registration_number}
      saveText="Update Trailer"
      inactive="disabled"
      editable={trailer.editable}
      stored={valuesOf(trailer)}
      rules={[required('registration_number', 'Enter Registration Number')]}
      // Gives nothing, since the answer has no words for the user.
      send={async values => {
        const client_id = user?.role === UserRole.Client ? user.id : values.client_id;
        await trailersService.updateSignatoryTrailer({ id: trailer.id, ...values, client_id });
        return undefined;
      }}
      fieldsOf={({ values, change }) => [
        { key: 'registration_number', label: 'Registration Number', isDisabled: true },
        { key: 'make', label: 'Make' },
        { key: 'model', label: 'Model' },
        user?.role === UserRole.Installer && {
          key: 'client_id',
          element: <CustomerField label="Customer" selected={trailer.client?.company_name} />,
        },
        { key: 'ownership_type', label: 'Ownership Type' },
        {
          key: 'wheel_plan',
          element: (
            <WheelPlanEntry
              kind="trailer"
              chosen={values.wheel_plan}
              onSelect={wheel_plan => change({ wheel_plan })}
            />
          ),
        },
      ]}
    />
  );
}
