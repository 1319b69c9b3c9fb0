import type { FastifyInstance } from 'fastify';

import { readDay, write } from '../core/clock';
import { dayPage, livePage, notFoundPage, textPage } from '../drawing/mapPage';
import type { World } from '../world';
import { positionEvent } from './positions';
import { livePosition } from './liveFleet';

type Params = { company: string; registration: string; date: string };

const texts: Record<string, [title: string, paragraphs: string[]]> = {
  '/privacy-policy': [
    'Privacy policy',
    [
      'Drovik keeps what an operator needs to show that its vehicles are roadworthy: who checked which vehicle, when, where and with what result.',
      'Your position is read when you clock in or out and when you submit a report. If your operator tracks its drivers, it is also read while you are on duty.',
      'Photos that you take in the app go to your operator. They are not used for anything else.',
      'You can ask for a copy of your data, or for your account to be deleted, from within the app.',
    ],
  ],
  '/videos': [
    'Videos',
    ['Short films about the daily walk-around check, tyre readings and torque readings.'],
  ],
};

/** Pages that the app shows in a web view or opens in the browser. */
export function pages(app: FastifyInstance, world: World) {
  const vehicleOf = ({ company, registration }: Params) =>
    world.vehicles.find(
      vehicle =>
        vehicle.registration === registration && String(vehicle.companyId) === company && vehicle.device,
    );

  app.get<{ Params: Params }>(
    '/location-live-tracking-mobile/kheer/:company/:registration',
    async ({ params }, reply) => {
      const vehicle = vehicleOf(params);
      reply.type('text/html');
      return vehicle
        ? livePage(
            vehicle.registration,
            livePosition(world, vehicle),
            `${positionEvent}-${vehicle.registration}`,
          )
        : notFoundPage();
    },
  );

  app.get<{ Params: Params }>(
    '/vehicle-map-history-mobile/halwa/:company/:registration/:date',
    async ({ params }, reply) => {
      const vehicle = vehicleOf(params);
      const day = readDay(params.date);
      const hasTrips = vehicle?.road && day && day <= write(world.clock.now(), 'day');
      reply.type('text/html');
      return hasTrips ? dayPage(vehicle.registration, vehicle.road!) : notFoundPage();
    },
  );

  for (const [path, [title, paragraphs]] of Object.entries(texts))
    app.get(path, async (_, reply) => reply.type('text/html').send(textPage(title, paragraphs)));
}
