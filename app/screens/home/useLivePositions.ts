import { useEffect, useEffectEvent } from 'react';

import { appConstants } from '@/constants/appConstants';
import { openSocket } from '@/platform/sockets';

/** What a vehicle's tracker has just told. */
export type LiveVehiclePosition = {
  company_name?: string;
  registration_number?: string;
  latitude?: number | string;
  longitude?: number | string;
  /** "0" when it may be shown. */
  restricted?: number | string;
  /** Kilometres an hour. */
  speed?: number;
  /** Kilometres. */
  tacho_odometer_value?: number | string;
};

/** The event for every vehicle; with "-" and a registration behind it, for one alone. */
export const positionEvent = 'pellund-online-vehicle-20118';

/** Listens to the trackers for as long as the component is there. */
export function useLivePositions(event: string, onPosition: (position: LiveVehiclePosition) => void): void {
  const report = useEffectEvent(onPosition);
  useEffect(() => {
    const socket = openSocket(appConstants.livePositions);
    socket.on<LiveVehiclePosition>(event, position => report(position));
    return () => socket.close();
  }, [event]);
}
