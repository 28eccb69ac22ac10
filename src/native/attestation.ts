import { getApp } from '@react-native-firebase/app';
import { type AppCheck, getToken, initializeAppCheck } from '@react-native-firebase/app-check';

type Options = { provider: 'playIntegrity' | 'debug'; debugToken?: string };

let appCheck: AppCheck | undefined;

export async function initializeAttestation(android: Options): Promise<void> {
  appCheck = await initializeAppCheck(getApp(), {
    provider: { providerOptions: { android } },
    isTokenAutoRefreshEnabled: true,
  });
}

/** The proof that calls come from the genuine app; empty when the device can't give one. */
export async function getAttestationToken(): Promise<string> {
  if (!appCheck) throw new Error('Attestation has no token yet: call initializeAttestation first.');
  return (await getToken(appCheck)).token;
}
