import { type CountryCode, parsePhoneNumberFromString, validatePhoneNumberLength } from 'libphonenumber-js';

const DEFAULT_REGION = 'US';

interface ParsedPhone {
  isE164: boolean;
  country?: CountryCode;
  countryCallingCode?: string;
}

/** Reads only numbers written with their country's calling code. */
export function parsePhone(text: string): ParsedPhone {
  const phone = parsePhoneNumberFromString(text);
  return {
    isE164: phone?.number === text,
    country: phone?.country,
    countryCallingCode: phone?.countryCallingCode,
  };
}

/** "+" and digits; empty when the text is no phone number. `region` is for numbers without a calling code. */
export const toE164 = (text: string, region: string = DEFAULT_REGION): string =>
  parsePhoneNumberFromString(text, region as CountryCode)?.number ?? '';

export const isValidE164 = (text: string) =>
  parsePhoneNumberFromString(text, DEFAULT_REGION)?.isValid() === true &&
  validatePhoneNumberLength(text, DEFAULT_REGION) === undefined;

export const formatPhoneForDisplay = (text: string) =>
  parsePhoneNumberFromString(text, DEFAULT_REGION)?.formatInternational() ?? text;
