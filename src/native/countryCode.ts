import { ownModule } from './ownModule';

/** The mobile network's country as two lower-case letters; empty when it is not known. */
export async function getNetworkCountryIso(): Promise<string> {
  const module = ownModule<{ getNetworkCountryIso(): Promise<unknown> }>('CountryCodeModule');
  const country = await module?.getNetworkCountryIso?.();
  return typeof country === 'string' ? country.toLowerCase() : '';
}
