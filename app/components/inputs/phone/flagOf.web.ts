import type { CountryCode } from 'libphonenumber-js';

/** The letters instead of the flag, which many computers can't draw. */
export const flagOf = (country: CountryCode): string => country;
