/** Records may lack a reading, or hold it as text; none counts as 0. */
type Reading = number | string | null | undefined;

/** Kilometres between two readings that nobody wonders about. */
const usualStep = 600;
const limit = 3_000_000;

/** How a reading looks beside the last one. What is said about it, and whether that stops anybody, is the caller's matter. */
export function checkReading(reading: Reading, last: Reading) {
  const [value, reference] = [Number(reading), Number(last)];
  return {
    same: value === reference,
    unexpected: value < reference || value > reference + usualStep,
    overLimit: value > limit,
  };
}
