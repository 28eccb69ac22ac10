import { getFunctions, httpsCallable } from '@react-native-firebase/functions';

/** Calls a server function by its name, at the given base address or at the project's own. */
export const callFunction = (name: string, payload: object, domain?: string): Promise<{ data: unknown }> =>
  httpsCallable<object, unknown>(getFunctions(undefined, domain), name)(payload);
