import { useEffect, useEffectEvent } from 'react';

import { appConstants } from '@/constants/appConstants';
import { openSocket } from '@/platform/sockets';

/** What a vehicle's tracker reports. */
export type LiveVehiclePosition = {
  company_name?: string;
  registration_number?: string;
  latitude?: number | string;
  longitude?: number | string;
  /** "0" if it may be shown. */
  restricted?: number | string;
  /** In kilometres an hour. */
  speed?: number;
  /** In kilometres. */
  tacho_odometer_value?: number | string;
};

/** Name of the event for all vehicles. For a single one, "-" and its registration are added. */
export const positionEvent = 'pellund-online-vehicle-20118';

/** Listens to the trackers as long as the component exists. */
export function useLivePositions(event: string, onPosition: (position: LiveVehiclePosition) => void): void {
  const report = useEffectEvent(onPosition);
  useEffect(() => {
    const socket = openSocket(appConstants.livePositions);
    socket.on<LiveVehiclePosition>(event, position => report(position));
    return () => socket.close();
  }, [event]);
}
