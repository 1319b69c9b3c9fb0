import { PageModal } from '@/components/dialogs/PageModal';

import { VehicleForm, type VehicleFormProps } from './VehicleForm';

type Props = VehicleFormProps & {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
};

/** Adds a vehicle to the fleet. Starts afresh each time it opens; after a save, the caller closes it. */
export const AddVehicleModal = ({ isVisible, setIsVisible, ...form }: Props) => (
  <PageModal
    title="Add Vehicle"
    isVisible={isVisible}
    animation={form.isShort ? 'none' : 'slide'}
    onClose={() => setIsVisible(false)}
  >
    <VehicleForm {...form} />
  </PageModal>
);
