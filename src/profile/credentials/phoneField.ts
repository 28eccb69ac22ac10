import {
  AsYouType,
  type CountryCode,
  getCountryCallingCode,
  isSupportedCountry,
  parsePhoneNumberFromString,
} from 'libphonenumber-js';
import metadata from 'libphonenumber-js/metadata.min';

const DEFAULT_COUNTRY = 'US';

const toCountryCode = (country: string | undefined): CountryCode => {
  const code = country?.toUpperCase() ?? '';
  return isSupportedCountry(code) ? code : DEFAULT_COUNTRY;
};

/** "+" and digits; empty unless the text begins with a country's calling code. */
export const readPhoneNumber = (text: string): string => parsePhoneNumberFromString(text)?.number ?? '';

/** What the field shows after an edit. Only edits at the end are formatted: others would move the cursor. */
export function formatWhileTyping(text: string, previous: string): string {
  const isAtEnd = text.startsWith(previous) || previous.startsWith(text);
  return text.startsWith('+') && isAtEnd ? new AsYouType().input(text) : text;
}

/** The field's text once a country is chosen for it; a number that was begun stays. */
export function selectCountry(text: string, country: string | undefined): string {
  const isBegun = text.replace(/\D/g, '').length > 3;
  return isBegun ? text : `+${getCountryCallingCode(toCountryCode(country))} `;
}

/** Whose flag to show; of countries that share a calling code the largest, until the number tells more. */
export function getCountry(text: string, selected: string | undefined): CountryCode {
  const typing = new AsYouType();
  typing.input(text);
  const chosen = toCountryCode(selected);
  const callingCode = typing.getCallingCode();
  if (!callingCode || callingCode === getCountryCallingCode(chosen)) return typing.getCountry() ?? chosen;
  return typing.getCountry() ?? metadata.country_calling_codes[callingCode]?.[0] ?? chosen;
}
