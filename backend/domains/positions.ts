import type { FastifyInstance } from 'fastify';
import { Server } from 'socket.io';

import { isFromOwnPageOrFrame } from '../core/ownPages';
import type { World } from '../world';
import { livePosition } from './liveFleet';

/** Name of the event for all vehicles. For a single one, "-" and its registration are added. */
export const positionEvent = 'pellund-online-vehicle-20118';
const everyMs = 1000;

/** Sends the positions of all tracked vehicles to whoever listens; those of moving ones every second. */
export function positions(app: FastifyInstance, world: World) {
  const io = new Server(app.server, {
    cors: { origin: 'null' },
    allowRequest: (request, answer) => answer(null, isFromOwnPageOrFrame(request)),
  });

  function report() {
    if (!io.engine.clientsCount) return;
    for (const vehicle of world.vehicles) {
      if (!vehicle.road || !vehicle.device) continue;
      const { latitude, longitude, speed, odometer } = livePosition(world, vehicle);
      const position = {
        company_name: world.companies.find(({ id }) => id === vehicle.companyId)?.name,
        registration_number: vehicle.registration,
        latitude,
        longitude,
        restricted: '0',
        speed,
        tacho_odometer_value: odometer,
      };
      io.emit(positionEvent, position);
      io.emit(`${positionEvent}-${vehicle.registration}`, position);
    }
  }

  const timer = setInterval(report, everyMs);
  app.addHook('preClose', async () => {
    clearInterval(timer);
    io.disconnectSockets(true);
  });
  return io;
}
