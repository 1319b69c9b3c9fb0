import type { TyreValues, WheelPlanSetup } from '@/records/wheels';

/** What is read of one tyre, as it is typed. */
export type TyreReading = TyreValues & {
  tyre_changed?: boolean | null;
  /** Whether its age can be read. */
  is_tyre_visible?: boolean | null;
};

/**
 * A wheel position as it is read. A single tyre's values stand in the record itself, those of twins in `innerWheel`
 * and `outerWheel`.
 */
export type WheelReading = TyreReading & {
  id: number;
  image?: string;
  image_url?: string;
  /** Set once a reading was stored for the position; twins leave it as it is. */
  status: boolean;
  innerWheel: TyreReading & { id: number };
  outerWheel: TyreReading & { id: number };
  position: 'left' | 'right';
};

/**
 * A reading still to be made for each position of a wheel plan, in its order: left and right by turns, two an axle.
 * `extra` gives what a form adds to each.
 */
export const buildPositions = <Extra extends object = object>(
  setup: readonly WheelPlanSetup[] = [],
  extra?: (entry: WheelPlanSetup, index: number) => Extra,
): (WheelReading & Extra)[] =>
  setup.map((entry, index) => ({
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

/** Two tyres side by side. A picture of neither kind is drawn and read as a single tyre. */
export const isTwin = isPictured('double');
export const isSingle = isPictured('single');
