import type { CountryCode } from 'libphonenumber-js';

/** The letters alone: many computers have no flags among their signs. */
export const flagOf = (country: CountryCode): string => country;
