import { readFileSync } from 'node:fs';

import type { FastifyInstance } from 'fastify';

import { mountOpen, type OpenCall, type OpenRoutes } from '../core/routes';
import type { World } from '../world';
import { livePosition } from './liveFleet';

/** What every camera shows. */
const film = readFileSync(require.resolve('../drawing/camera.mp4'));
const beginning = film.indexOf('moof') - 4;
const seconds = 2.5;

const vehicleAsked = ({ world, query }: OpenCall) =>
  world.vehicles.find(({ registration, device }) => device && registration === query.vehiIdno);

/** The actions of the video server. */
const actions: OpenRoutes = {
  'POST /StandardApiAction_login.action': () => ({ result: 0, jsession: 'demo-session' }),

  'POST /StandardApiAction_getDeviceByVehicle.action': call => {
    const vehicle = vehicleAsked(call);
    return { result: 0, devices: vehicle ? [{ did: vehicle.device, channel: ['Road', 'Cab'] }] : [] };
  },

  'POST /StandardApiAction_getDeviceOlStatus.action': call => {
    const vehicle = vehicleAsked(call);
    return { result: 0, onlines: vehicle ? [{ vid: vehicle.registration, online: 1 }] : [] };
  },

  'POST /StandardApiAction_getDeviceStatus.action': call => {
    const vehicle = vehicleAsked(call);
    if (!vehicle) return { result: 0, status: [] };
    const { latitude, longitude } = livePosition(call.world, vehicle);
    return { result: 0, status: [{ vid: vehicle.registration, mlat: latitude, mlng: longitude }] };
  },
};

const playlist = `#EXTM3U
#EXT-X-VERSION:7
#EXT-X-TARGETDURATION:3
#EXT-X-PLAYLIST-TYPE:VOD
#EXT-X-MAP:URI="beginning.mp4"
#EXTINF:${seconds},
rest.m4s
#EXT-X-ENDLIST
`;

const player = `<!doctype html><title>Camera</title><style>
  body { margin: 0; background: #000; } video { width: 100vw; height: 100vh; object-fit: cover; }
</style><video autoplay muted loop playsinline src="/hls/film.mp4"></video>`;

/** The video server of the vehicles' cameras, with the page that plays them and their streams. */
export function cameras(app: FastifyInstance, world: World) {
  mountOpen(app, world, actions);
  app.get('/camera-player', async (_, reply) => reply.type('text/html').send(player));

  const parts = {
    'film.mp4': film,
    'beginning.mp4': film.subarray(0, beginning),
    'rest.m4s': film.subarray(beginning),
  };
  for (const [name, part] of Object.entries(parts))
    app.get(`/hls/${name}`, async (_, reply) => reply.type('video/mp4').send(part));
  app.get('/hls/:stream', async (_, reply) => reply.type('application/vnd.apple.mpegurl').send(playlist));
}
