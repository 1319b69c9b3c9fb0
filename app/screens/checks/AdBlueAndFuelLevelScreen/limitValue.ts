/** Keeps a value within a gauge's ends, and rounds it. Anything but a number counts as 0. */
export function limitValue(value: number, minValue: number, maxValue: number, allowedDecimals: number) {
  const number = Number(value) || 0;
  const decimals = Math.min(allowedDecimals || 0, 4);
  const shown = decimals < 1 ? Math.trunc(number) : Number(number.toFixed(decimals));
  return Math.min(Math.max(shown, minValue), maxValue);
}
