type Options = { provider: 'playIntegrity' | 'debug'; debugToken?: string };

// The local backend asks for no proof, and no proof makes the app take the longer road: with the
// anti-bot tokens of the sensitive calls.
export const initializeAttestation = async (_android: Options): Promise<void> => {};

export const getAttestationToken = async (): Promise<string> => '';
