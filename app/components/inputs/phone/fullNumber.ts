import { AsYouType, type CountryCode } from 'libphonenumber-js';

/** The number as it is dialled from abroad, "+447400123456" for 07400 123456; empty text for none. */
export function fullNumber(typed: string, country: CountryCode): string {
  const number = new AsYouType(country);
  number.input(typed);
  return number.getNumberValue() ?? '';
}
