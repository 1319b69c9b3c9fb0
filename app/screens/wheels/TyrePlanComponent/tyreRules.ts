import type { TyreReading, TyreValues, WheelReading } from '@/records/wheels';

import { noticesOf, type Notice } from '../notices';
import { isSingle, isTwin } from '../wheelReadings';
import { isDecadeOld, isWholeAge } from './tyreAge';

export const isFilled = (value: unknown) => value !== undefined && value !== null && value !== '';

export const ageFormat =
  'Please enter your age in the format WWYY, where WW represents the two-digit week, and YY represents the four-digit year of birth';
const decadeOld = 'Your tyre is a decade old, consider replacing it for safety.';
const belowLimit = 'Your tyre is below the legal limit. Please replace the tyre.';
const mostDepth = 100;

/** Such a depth can't be typed for a twin tyre; for a single one, saving refuses it. */
export const isTooDeep = (depth: unknown) => Number(depth) > mostDepth;
export const tooDeep = 'Thread depth value should be less then 100';

/** Removes a point without digits after it: "8." is 8. */
const endDecimal = <Value>(value: Value) => (typeof value === 'string' ? value.replace(/\.$/, '') : value);

/** What was typed about a tyre, ready to be checked and stored. */
export const endEntry = <Tyre extends TyreReading>(tyre: Tyre): Tyre => ({
  ...tyre,
  thread_depth: endDecimal(tyre.thread_depth),
  pressure: endDecimal(tyre.pressure),
  // The last age comes back with the answer that the tyre wasn't changed, also where nobody can read it.
  ...(tyre.is_tyre_visible === false && { age: '' }),
});

/** Tread doesn't grow: if there is more than last time, the tyre was changed or misread. */
const hasGrown = (tyre: TyreReading, last: TyreValues) =>
  isFilled(last.thread_depth) && !tyre.tyre_changed && Number(tyre.thread_depth) > Number(last.thread_depth);

/** The difference in tread to another tyre, in millimetres; 0 if one of them wasn't read. */
const differenceOf = (tyre: TyreReading, neighbour?: TyreReading) =>
  (tyre.thread_depth ?? undefined) === undefined || (neighbour?.thread_depth ?? undefined) === undefined
    ? 0
    : Number(tyre.thread_depth) - Number(neighbour!.thread_depth);
const usualDifference = 6;

/** What a reading is compared with: the same wheel as it was stored, and the one before it in the plan. */
type Stored = { stored: WheelReading; before?: WheelReading };

export function checkSingleTyre(
  tyre: TyreReading,
  last: TyreValues,
  { stored, before }: Stored,
  today = new Date(),
): Notice[] {
  const depth = Number(tyre.thread_depth);
  const age = (tyre.is_tyre_visible ?? true) ? (tyre.age ?? '') : '';
  const isDeeperThanLeft = stored.position === 'right' && differenceOf(stored, before) > usualDifference;

  return noticesOf([
    [isDeeperThanLeft, 'Thread depth difference high - please drive carefully.'],
    [!isFilled(tyre.thread_depth), 'Thread depth field is required', 'stops'],
    [isTooDeep(depth), tooDeep, 'stops'],
    [
      hasGrown(tyre, last),
      "Ensure that the thread depth remains lower than the previous thread's depth.",
      'stops',
    ],
    [depth > 1 && depth < 3, 'Your tyre is getting close to legal limit, Please consider changing the tyre'],
    [depth < 1, belowLimit],
    [age !== '' && !isWholeAge(age), ageFormat, 'stops'],
    [isDecadeOld(age, today), decadeOld, 'popup'],
  ]);
}

type Twins<Tyre> = { inner: Tyre; outer: Tyre };

export function checkTwinTyres(
  { inner, outer }: Twins<TyreReading>,
  last: Twins<TyreValues>,
  { stored, before }: Stored,
  today = new Date(),
): Notice[] {
  const isUneven = (wheel: 'innerWheel' | 'outerWheel') =>
    Math.abs(differenceOf(stored[wheel], before?.[wheel])) > usualDifference;
  const depths = [inner.thread_depth, outer.thread_depth].filter(isFilled).map(Number);
  const grown = (name: string, { thread_depth }: TyreValues) =>
    `Ensure that the thread depth in ${name} wheel remains lower than the previous depth of ${Number(thread_depth)}mm.`;
  const lacksAge = ({ is_tyre_visible, age }: TyreReading) => is_tyre_visible === true && !isWholeAge(age);

  return noticesOf([
    [!depths.length, 'Invalid thread depth value or empty value inside Inner Wheel', 'stops'],
    [isUneven('innerWheel'), 'Inner Wheel thread depth difference high - please drive carefully.'],
    [isUneven('outerWheel'), 'Outer Wheel thread depth difference high - please drive carefully.'],
    // Each tyre counts: a good inner one doesn't make up for a worn outer one.
    [
      depths.some(depth => depth > 1 && depth < 3),
      'Your tyre is getting close to the legal limit. Please consider changing the tyre.',
    ],
    [depths.some(depth => depth < 1), belowLimit],
    [hasGrown(inner, last.inner), grown('Inner', last.inner), 'stops'],
    [hasGrown(outer, last.outer), grown('Outer', last.outer), 'stops'],
    [
      lacksAge(inner) || lacksAge(outer),
      'Please enter the tyre age in the format WWYY, where WW represents the two-digit week, and YY represents the four-digit year.',
      'stops',
    ],
    [isDecadeOld(inner.age, today) || isDecadeOld(outer.age, today), decadeOld],
  ]);
}

/**
 * The tyres that still have to be read before a check can be saved. On the front axle, which steers, tread and age must be
 * known, unless one side has a single tyre and the other twins.
 */
export function wantedTyres(readings: readonly WheelReading[]): TyreReading[] {
  const axle = readings.slice(0, 2);
  const hasSingles = axle.every(isSingle);
  const twins = axle.every(isTwin)
    ? axle.flatMap(({ innerWheel, outerWheel }) => [innerWheel, outerWheel])
    : [];
  const tyres: readonly TyreReading[] = hasSingles ? axle : twins;
  return tyres.filter(
    ({ thread_depth, age, is_tyre_visible }) =>
      !isFilled(thread_depth) || (!isFilled(age) && (is_tyre_visible ?? hasSingles)),
  );
}
