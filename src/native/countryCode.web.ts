import { phone } from './browser/phone';

/** The mobile network's country as two lower-case letters; empty when it is not known. */
export const getNetworkCountryIso = async () => phone.networkCountry;
