import { useAnswer } from '@/hooks/useAnswer';
import { sameId, type Id } from '@/records/common';
import type { VehicleRecord } from '@/records/vehicle';
import { vehicleService } from '@/services/vehicleService';

export const loadVehicle = async (id: Id) => (await vehicleService.getVehicleV3ById(id)).data;

/**
 * What a document screen has to know of its vehicle. Pickers offer active ones alone, and may not say which are mixers:
 * what they know holds until the record has come.
 */
export function useVehicleRecord(id: Id | undefined, offered: VehicleRecord[]) {
  const { answer, ...loading } = useAnswer(id, () => loadVehicle(id!));
  const known = offered.find(option => sameId(option.id, id));
  const is_mixer = answer?.is_mixer ?? known?.is_mixer;
  return {
    loading,
    name: (answer ?? known)?.vehicle_number,
    /** Left open while nobody says so. */
    isMixer: is_mixer ? is_mixer === 'yes' : undefined,
  };
}
