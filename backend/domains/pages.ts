import type { FastifyInstance } from 'fastify';

import { readDay, write } from '../core/clock';
import { dayPage, livePage, notFoundPage, textPage } from '../drawing/mapPage';
import type { World } from '../world';
import { positionEvent } from './positions';
import { livePosition } from './liveFleet';

type Params = { company: string; registration: string; date: string };

/** The page with slow waves behind the assistant's first words. */
const assistantIntro = `<!doctype html><meta name="viewport" content="width=device-width"><style>
body{margin:0;height:100vh;overflow:hidden;background:radial-gradient(circle at 50% 35%,#153a41,#06161e 70%)}
i{position:absolute;left:50%;top:35%;width:40vw;height:40vw;margin:-20vw;border:2px solid #4b99ab;border-radius:50%;animation:w 6s linear infinite}
i+i{animation-delay:2s}i+i+i{animation-delay:4s}@keyframes w{from{transform:scale(.4);opacity:.9}to{transform:scale(2);opacity:0}}
</style><i></i><i></i><i></i>`;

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

/** Pages that the app shows in a web view or opens in a browser. */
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

  app.get('/animation/', async (_, reply) => reply.type('text/html').send(assistantIntro));

  for (const [path, [title, paragraphs]] of Object.entries(texts))
    app.get(path, async (_, reply) => reply.type('text/html').send(textPage(title, paragraphs)));
}
