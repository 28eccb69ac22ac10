import { getIsoCountryCodeAsync } from 'expo-cellular';
import { getLocales } from './locales';
import { ownModule } from './ownModule';

/** The mobile network's country as two lower-case letters; empty when it is not known. */
export async function getNetworkCountryIso(): Promise<string> {
  const module = ownModule<{ getNetworkCountryIso(): Promise<unknown> }>('CountryCodeModule');
  const country = module?.getNetworkCountryIso
    ? await module.getNetworkCountryIso()
    : (await getIsoCountryCodeAsync()) || getCountryOfSettings();
  return typeof country === 'string' ? country.toLowerCase() : '';
}

/** The region of a language may also be a number that stands for several countries, as in "es-419". */
const getCountryOfSettings = () =>
  getLocales().find(({ regionCode }) => /^[a-z]{2}$/i.test(regionCode ?? ''))?.regionCode;
