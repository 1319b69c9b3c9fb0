import type { CountryCode } from 'libphonenumber-js';

/** A flag is written as the two letters of its country, in signs of their own. */
export const flagOf = (country: CountryCode) =>
  String.fromCodePoint(...[...country].map(letter => 0x1f1e6 + letter.charCodeAt(0) - 65));
