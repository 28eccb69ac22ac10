import * as client from '@amplitude/analytics-react-native';

export interface UserPropertyChange {
  set?: Record<string, unknown>;
  add?: Record<string, number>;
}

/** Without a key the client would keep every event in memory, waiting for a start that never comes. */
let hasKey = false;

export async function init(apiKey: string): Promise<void> {
  hasKey = apiKey !== '';
  if (!hasKey) throw new Error('the build configuration has no API key');
  await client.init(apiKey, undefined, { trackingSessionEvents: false }).promise;
}

/** The client takes an address only at its start; a plugin reaches the settings it sends with. */
export function setServerUrl(url: string): Promise<void> {
  return client.add({
    name: 'server-url',
    type: 'before',
    setup: async (settings) => {
      settings.serverUrl = url;
    },
  }).promise;
}

export function logEvent(name: string, params: Record<string, unknown>): Promise<void> {
  return accepted(() => client.track(name, params));
}

export function identify({ set = {}, add = {} }: UserPropertyChange): Promise<void> {
  const change = new client.Identify();
  for (const [name, value] of Object.entries(set)) change.set(name, value as string);
  for (const [name, value] of Object.entries(add)) change.add(name, value);
  return accepted(() => client.identify(change));
}

export function setUserId(uid: string | null) {
  client.setUserId(uid ?? undefined);
}

export function getSessionId(): number | undefined {
  return client.getSessionId();
}

export function getDeviceId(): string | undefined {
  return client.getDeviceId();
}

/** The client resolves for refused events too; only the code tells them apart. */
async function accepted(send: () => ReturnType<typeof client.track>) {
  if (!hasKey) return;
  const { code, message } = await send().promise;
  if (code !== 200) throw new Error(message);
}
