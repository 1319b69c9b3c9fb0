type Point = readonly [latitude: number, longitude: number];

/** Roads on which vehicles move from one end to the other and back. */
export const roads = {
  'A64 Leeds – York': [
    [53.7932, -1.5201],
    [53.8036, -1.4987],
    [53.8148, -1.4703],
    [53.8241, -1.4478],
    [53.8327, -1.4102],
    [53.8441, -1.3655],
    [53.8531, -1.3302],
    [53.8618, -1.2988],
    [53.8741, -1.2693],
    [53.8866, -1.2409],
    [53.8979, -1.2067],
    [53.9069, -1.1702],
    [53.9181, -1.1385],
    [53.9268, -1.1127],
    [53.9278, -1.0731],
    [53.9312, -1.0362],
    [53.9462, -1.0188],
    [53.9654, -1.0155],
    [53.9819, -1.0268],
  ],
  'M62 Leeds – Manchester': [
    [53.7411, -1.5372],
    [53.7352, -1.5921],
    [53.7444, -1.6524],
    [53.7361, -1.7213],
    [53.7152, -1.7598],
    [53.6952, -1.8021],
    [53.6741, -1.8312],
    [53.6588, -1.8738],
    [53.6472, -1.9321],
    [53.6345, -2.0092],
    [53.6181, -2.0624],
    [53.6079, -2.1043],
    [53.5902, -2.1571],
    [53.5743, -2.2186],
    [53.5553, -2.2691],
    [53.5372, -2.3124],
    [53.5064, -2.3528],
    [53.4672, -2.3421],
  ],
  'A1(M) Garforth – Dishforth': [
    [53.7738, -1.3312],
    [53.8015, -1.3284],
    [53.8306, -1.3341],
    [53.8572, -1.3402],
    [53.8911, -1.3597],
    [53.9277, -1.3679],
    [53.9598, -1.3644],
    [53.9983, -1.3841],
    [54.0391, -1.3952],
    [54.0862, -1.4109],
    [54.1218, -1.4201],
    [54.1531, -1.4236],
  ],
  'A1237 York outer ring': [
    [53.9268, -1.1332],
    [53.9431, -1.1413],
    [53.9589, -1.1448],
    [53.9742, -1.1409],
    [53.9861, -1.1267],
    [53.9937, -1.1112],
    [53.9989, -1.0943],
    [54.0031, -1.0721],
    [54.0037, -1.0489],
    [53.9952, -1.0392],
    [53.9819, -1.0268],
  ],
  'A63 Leeds – Selby': [
    [53.7774, -1.5011],
    [53.7792, -1.4436],
    [53.7851, -1.3901],
    [53.7829, -1.3319],
    [53.7866, -1.2697],
    [53.7901, -1.2104],
    [53.7889, -1.1451],
    [53.7831, -1.0702],
  ],
} satisfies Record<string, Point[]>;

export type Road = keyof typeof roads;

const kmPerDegree = 111.2;

function kmBetween([lat1, long1]: Point, [lat2, long2]: Point): number {
  const shrink = Math.cos((((lat1 + lat2) / 2) * Math.PI) / 180);
  return kmPerDegree * Math.hypot(lat2 - lat1, (long2 - long1) * shrink);
}

const kmh = 78;

/** Position, direction and speed of a vehicle on a road, after so many hours. */
export function placeOnRoad(road: Road, hours: number) {
  const points: Point[] = roads[road];
  const steps = points.slice(1).map((point, i) => kmBetween(points[i], point));
  const length = steps.reduce((sum, km) => sum + km, 0);
  const travelled = hours * kmh;
  const lap = travelled % (2 * length);
  let left = lap > length ? 2 * length - lap : lap;
  let step = 0;
  while (step < steps.length - 1 && left > steps[step]) left -= steps[step++];
  const share = left / steps[step];
  const [[lat1, long1], [lat2, long2]] = [points[step], points[step + 1]];
  return {
    latitude: Number((lat1 + (lat2 - lat1) * share).toFixed(6)),
    longitude: Number((long1 + (long2 - long1) * share).toFixed(6)),
    /** Slower near both ends. */
    speed: Math.round(kmh + 8 * Math.sin(hours * 40) - 14 * Math.abs(lap / length - 1) ** 6),
    travelled,
  };
}
