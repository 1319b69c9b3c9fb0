import type { OpenRoutes } from '../core/routes';

const places: [name: string, latitude: number, longitude: number][] = [
  ['Skelton Grange Road, Stourton, Leeds, LS10 1RS, United Kingdom', 53.7744, -1.5046],
  ['Wellington Street, Leeds, LS1 4DL, United Kingdom', 53.7965, -1.5526],
  ['Hull Road, Osbaldwick, York, YO10 3LW, United Kingdom', 53.9592, -1.0402],
  ['Station Road, York, YO24 1AA, United Kingdom', 53.958, -1.0932],
  ['Bawtry Road, Selby, YO8 8AP, United Kingdom', 53.7836, -1.0655],
  ['Trafford Park Road, Manchester, M17 1AB, United Kingdom', 53.4672, -2.3421],
  ['Hartshead Moor Services, M62, Brighouse, HD6 4JX, United Kingdom', 53.7205, -1.7393],
  ['Wetherby Services, A1(M), Wetherby, LS22 5GT, United Kingdom', 53.9461, -1.3688],
];

const placeRecord = ([display_name, lat, lon]: (typeof places)[number], i: number) => ({
  place_id: i + 1,
  display_name,
  lat: String(lat),
  lon: String(lon),
});

/** Services outside the operator's own back ends. */
export const lookupRoutes: OpenRoutes = {
  'GET /places/reverse': ({ query }) => {
    const distance = ([, latitude, longitude]: (typeof places)[number]) =>
      Math.hypot(latitude - Number(query.lat), (longitude - Number(query.lon)) * 0.6);
    return placeRecord([...places].sort((a, b) => distance(a) - distance(b))[0], 0);
  },

  'GET /places/search': ({ query }) =>
    places.filter(([name]) => name.toLowerCase().includes((query.q ?? '').toLowerCase())).map(placeRecord),

  /** Reads every plate as that of the first vehicle. */
  'POST /v1/plate-reader/': ({ world }) => ({
    results: [
      { plate: world.vehicles[0].registration.replace(' ', '').toLowerCase(), score: 0.904 },
      { plate: 'yj21k1m', score: 0.411 },
    ],
  }),

  /** Whether a photo shows what a question asks for. */
  'POST /ai/getIntention': () => ({ response: 'Yes' }),

  'POST /ai/getImei': () => ({
    imei: '352094087654321',
    iccid: '8944200000123456789',
    model: 'PT-40',
    vendor: 'Pellund',
  }),
};
