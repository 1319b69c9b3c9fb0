import type { WheelPlanSetup, WheelReading } from '@/records/wheels';

/**
 * An empty reading for each position of a wheel plan, in its order: left and right in turns, two for each axle. `extra`
 * adds the fields that a form needs.
 */
export const buildPositions = <Extra extends object = object>(
  setup: readonly WheelPlanSetup[] | null | undefined,
  extra?: (entry: WheelPlanSetup, index: number) => Extra,
): (WheelReading & Extra)[] =>
  (setup ?? []).map((entry, index) => ({
    id: entry.id,
    image_url: entry.image_url,
    image: entry.image,
    pressure: null,
    age: null,
    width: null,
    height: null,
    ...(extra?.(entry, index) as Extra),
    load_rating: null,
    speed_rating: null,
    diameter: null,
    tyre_changed: null,
    thread_depth: null,
    status: false,
    innerWheel: { id: entry.id },
    outerWheel: { id: entry.id },
    position: index % 2 ? 'right' : 'left',
  }));

const isPictured = (kind: string) => (position?: Pick<WheelReading, 'image'>) =>
  Boolean(position?.image?.includes(kind));

/** Two tyres side by side. A position with an unknown picture counts as a single tyre. */
export const isTwin = isPictured('double');
export const isSingle = isPictured('single');
