/** What a gauge shows: whole unless decimals are allowed, and never beyond its ends. What isn't a number shows as 0. */
export function limitValue(value: number, minValue: number, maxValue: number, allowedDecimals: number) {
  const number = Number(value) || 0;
  const decimals = Math.min(allowedDecimals || 0, 4);
  const shown = decimals < 1 ? Math.trunc(number) : Number(number.toFixed(decimals));
  return Math.min(Math.max(shown, minValue), maxValue);
}
