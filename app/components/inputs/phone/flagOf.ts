import type { CountryCode } from 'libphonenumber-js';

/** A flag is the two letters of its country, in special characters. */
export const flagOf = (country: CountryCode) =>
  String.fromCodePoint(...[...country].map(letter => 0x1f1e6 + letter.charCodeAt(0) - 65));
