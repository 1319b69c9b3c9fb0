import { AsYouType, type CountryCode } from 'libphonenumber-js';

/** The number as it is dialled from abroad, "+447400123456" for 07400 123456; empty text for none. */
export function fullNumber(typed: string, country: CountryCode): string {
  const number = new AsYouType(country);
  number.input(typed);
  return number.getNumberValue() ?? '';
}

/** The way back: what is typed for a full number, and in which country. One too short to tell is typed with its code. */
export function typedNumber(number: string): { typed: string; country: CountryCode } {
  const parts = new AsYouType();
  parts.input(number);
  const country = parts.getCountry();
  const typed = parts.getNumber()?.formatNational();
  return country && typed ? { typed, country } : { typed: number, country: 'GB' };
}

const british = '+44';

/**
 * What was typed, without what comes after the last digit that a British number can have, its first 0 included. Blanks,
 * brackets and the code of the country don't count. Numbers of other countries vary in length.
 */
export function withinDigits(typed: string, country: CountryCode, digits: number): string {
  const number = fullNumber(typed, country);
  const isTooLong = number.startsWith(british) && number.length > british.length + digits - 1;
  return isTooLong ? withinDigits(typed.slice(0, -1), country, digits) : typed;
}
