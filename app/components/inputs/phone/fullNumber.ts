import { AsYouType, type CountryCode } from 'libphonenumber-js';

/** The number as it is dialled from abroad: "+447400123456" for 07400 123456. Empty for an empty text. */
export function fullNumber(typed: string, country: CountryCode): string {
  const number = new AsYouType(country);
  number.input(typed);
  return number.getNumberValue() ?? '';
}

/**
 * The reverse of `fullNumber`: the number as it is typed, and its country. If it is too short to tell, it keeps its code.
 */
export function typedNumber(number: string): { typed: string; country: CountryCode } {
  const parts = new AsYouType();
  parts.input(number);
  const country = parts.getCountry();
  const typed = parts.getNumber()?.formatNational();
  return country && typed ? { typed, country } : { typed: number, country: 'GB' };
}

const british = '+44';

/**
 * Cuts off whatever follows the last digit that a British number can have, its first 0 included. Blanks, brackets and the
 * country's code don't count. Numbers of other countries stay as they are.
 */
export function withinDigits(typed: string, country: CountryCode, digits: number): string {
  const number = fullNumber(typed, country);
  const isTooLong = number.startsWith(british) && number.length > british.length + digits - 1;
  return isTooLong ? withinDigits(typed.slice(0, -1), country, digits) : typed;
}
