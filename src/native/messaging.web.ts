/*
 * Brings push messages to the app in a browser. `getToken` reuses or creates a token in
 * localStorage and opens a WebSocket for it, and nothing connects before that call. What arrives
 * there or from the parent page goes through `receive`, which tells the foreground listeners and
 * hands notifications to the parent page to show. A tap comes back through `openNotification`. All
 * callers share one socket and one reconnect delay.
 */
import { backendUrl } from './browser/backend';
import { offerInConsole } from './browser/console';
import { onParentPageMessage, tellParentPage } from './browser/parentPage';
import {
  getPermission as getPhonePermission,
  requestPermission as requestPhonePermission,
} from './permissions';

export type PushMessage = { messageId?: string; data?: Record<string, unknown> };

export type PushPermission = 'authorized' | 'provisional' | 'denied' | 'notDetermined';

type Listener<T> = (value: T) => void;

const TOKEN_KEY = 'brivet.pushToken';
const INSTALLATION_KEY = 'brivet.installation';
const FIRST_DELAY_MS = 500;
const LONGEST_DELAY_MS = 30_000;

const tokenListeners = new Set<Listener<string>>();
const messageListeners = new Set<Listener<PushMessage>>();
const openedListeners = new Set<Listener<PushMessage>>();

let socket: WebSocket | undefined;
let delay = FIRST_DELAY_MS;
/**
 * Read while the module loads, so the page's address is already without the parameter when later
 * code looks at it.
 */
let launchNotification = takeLaunchNotification();

function subscribe<T>(listeners: Set<Listener<T>>, listener: Listener<T>) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/**
 * `onCreated` runs only for a new id, and after it is stored, so a listener that asks for the
 * token again gets the same one.
 */
function keptId(key: string, onCreated?: (id: string) => void): string {
  const kept = localStorage.getItem(key);
  if (kept) return kept;
  const id = crypto.randomUUID();
  localStorage.setItem(key, id);
  onCreated?.(id);
  return id;
}

export async function getToken(): Promise<string> {
  const token = keptId(TOKEN_KEY, (created) => {
    for (const listener of tokenListeners) listener(created);
  });
  // `connect` sets `socket` before it returns, so a second call doesn't open a second connection.
  if (!socket) connect(token);
  return token;
}

/** After this the next token is a new one. */
export async function deleteToken(): Promise<void> {
  localStorage.removeItem(TOKEN_KEY);
  // The close event comes later, when `socket` no longer is the closed one, so its handler doesn't
  // reconnect with the deleted token.
  socket?.close();
  socket = undefined;
}

function connect(token: string) {
  const opened = new WebSocket(`${backendUrl().replace(/^http/, 'ws')}/pushes?token=${token}`);
  socket = opened;
  opened.onopen = () => {
    delay = FIRST_DELAY_MS;
  };
  opened.onmessage = ({ data }) => receive(JSON.parse(data));
  opened.onclose = () => {
    // The timer takes the delay before it is doubled: 500 ms, then 1000, 2000 and so on to 16000,
    // then 30000. A successful opening starts again at 500. The comparison is made when the timer
    // fires, so a token deleted during the wait also ends the retries.
    setTimeout(() => socket === opened && connect(token), delay);
    delay = Math.min(delay * 2, LONGEST_DELAY_MS);
  };
}

async function receive(message: PushMessage & { notification?: { body: string } }) {
  if (document.visibilityState === 'visible') for (const listener of messageListeners) listener(message);
  // The page around the phone plays the notification shade.
  if (message.notification && (await getPermission()) === 'authorized')
    tellParentPage('notification', message);
}

export const onTokenRefresh = (listener: Listener<string>) => subscribe(tokenListeners, listener);

/** A push that arrives while the app is in the foreground. */
export const onMessage = (listener: Listener<PushMessage>) => subscribe(messageListeners, listener);

/** A notification opened while the app was in the background. */
export const onNotificationOpened = (listener: Listener<PushMessage>) => subscribe(openedListeners, listener);

/** Plays a tap on a notification. */
export function openNotification(message: PushMessage) {
  for (const listener of openedListeners) listener(message);
}

// As with a launch link: a phone that starts again does not open its last notification again.
function takeLaunchNotification(): string | null {
  const page = new URL(location.href);
  const message = page.searchParams.get('notification');
  if (message === null) return null;
  page.searchParams.delete('notification');
  // Replaces the history entry instead of adding one, so going back doesn't lead to the address
  // with the notification.
  history.replaceState(history.state, '', page);
  return message;
}

/** The push whose notification launched the app; told once. */
export async function getInitialNotification(): Promise<PushMessage | null> {
  const message = launchNotification;
  launchNotification = null;
  return message && JSON.parse(message);
}

/**
 * Anything but granted or denied, such as `undetermined`, becomes `notDetermined`.
 */
const toPermission = ({ status }: { status: string }): PushPermission =>
  status === 'granted' ? 'authorized' : status === 'denied' ? 'denied' : 'notDetermined';

export const getPermission = async () => toPermission(await getPhonePermission('notifications'));

export const requestPermission = async () => toPermission(await requestPhonePermission('notifications'));

export const getInstallationId = async (): Promise<string> => keptId(INSTALLATION_KEY);

offerInConsole('openNotification', openNotification);
onParentPageMessage('push', (message) => receive(message as PushMessage));
onParentPageMessage('openNotification', (message) => openNotification(message as PushMessage));
