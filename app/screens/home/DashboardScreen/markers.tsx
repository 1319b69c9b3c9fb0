import type { MapMarker, MapPosition } from '@/platform/FleetMap';
import type { VehicleWithMapData } from '@/records/vehicle';

import { SmallVehicleMarker, VehicleMarker } from './VehicleMarker';

type Place = Partial<Record<keyof MapPosition, number | string | null>>;

/** The position of a vehicle. None if its tracker has no fix: the latitude is then missing, or 0. */
export function positionOf(place: Place | null | undefined): MapPosition | undefined {
  const latitude = Number(place?.latitude);
  const longitude = Number(place?.longitude);
  return latitude && Number.isFinite(longitude) ? { latitude, longitude } : undefined;
}

export const hasIssues = ({ flag }: VehicleWithMapData) => Number(flag) === 1;

function driverLine({ last_location }: VehicleWithMapData): string {
  const { tacho_driver1_name: name, tacho_driver1_surname: surname } = last_location ?? {};
  return name ? `${surname ?? ''} .${name[0]}` : '---';
}

/** Markers for all vehicles whose position is known. */
export const toMarkers = (vehicles: VehicleWithMapData[], loadingId?: number): MapMarker[] =>
  vehicles.flatMap(vehicle => {
    const position = positionOf(vehicle.last_location);
    if (!position) return [];
    const isLoading = vehicle.id === loadingId;
    const isUrgent = hasIssues(vehicle);
    const state = vehicle.last_location?.tacho_driver1_working_state;
    return {
      id: vehicle.vehicle_number,
      position,
      label: isUrgent ? `${vehicle.vehicle_number}, has issues` : vehicle.vehicle_number,
      look: (
        <VehicleMarker
          registration={vehicle.vehicle_number}
          driver={driverLine(vehicle)}
          state={state}
          hasIssues={isUrgent}
          isLoading={isLoading}
        />
      ),
      smallLook: <SmallVehicleMarker state={state} hasIssues={isUrgent} isLoading={isLoading} />,
      isAnimated: isLoading,
      isDraggable: true,
      isUrgent,
    };
  });
