/** Records may lack a reading, or hold it as text; none counts as 0. */
type Reading = number | string | null | undefined;

/** A longer way between two readings is probably a slip of the finger. In kilometres. */
const usualStep = 600;
const limit = 3_000_000;

/** Compares a reading with the last one. What to say, and whether it stops anybody, is the caller's matter. */
export function checkReading(reading: Reading, last: Reading) {
  const [value, reference] = [Number(reading), Number(last)];
  return {
    same: value === reference,
    unexpected: value < reference || value > reference + usualStep,
    overLimit: value > limit,
  };
}
