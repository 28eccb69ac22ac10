/*
 * Keeps small values as texts in one MMKV store, under keys made of a user id and a fixed name, or
 * of the name alone for the device. JSON, plain numbers, ISO dates and bare marks stand side by
 * side, so a value must be read by the function that matches its writer. The store answers at
 * once; the async wrappers turn what it throws into rejected promises.
 */
import { createMMKV } from 'react-native-mmkv';
import { keepValue } from './stores/keepValue';

/** The store of earlier versions: texts shared by everybody who used the device, kept at sign-out. */
const store = createMMKV({ id: 'legacy' });

/**
 * These texts are the names under which values already lie on devices: changing one makes the
 * stored value unreachable.
 */
export const KEYS = {
  HAS_LOGGED_NOTIFICATION_STATUS_EVENT: '@hasLoggedNotificationStatusAnalyticsEvent',
  SENT_FIRST_SMS_INVITE: '@sentFirstSMSInvite',
  NUM_SENT_BRIVETS: '@numSentBrivets',
  LAST_OPENED_HISTORY_TODAY_DATE: '@lastOpenedHistoryTodayDate',
  LAST_PICKED: '@last_picked',
  NUM_TIMES_PICKED: '@num_times_picked',
  HAS_DELETED_FIRST_PHOTO: '@deleted_first_photo',
  FRIENDS: '@friends',
  LAST_PRESENTED_EMAIL_PROMPT: '@lastPresentedEmailPrompt',
  LAST_PRESENTED_USERNAMES_PROMPT: '@lastPresentedUsernamesPrompt',
  MOMENTS_CACHE_WINDOW: '@momentsCacheWindow',
  VIEWED_MOMENT_UIDS: '@viewedMomentUids',
  FCM_TOKEN_HASH_KEY: 'fcm_notification_token_hash',
  GROUPS_FORCE_FULL_REFETCH_TOKEN: '@groupsForceFullRefetchToken',
} as const;
/**
 * Limits callers to the names above. The deprecated ones aren't among them, so the cleaning below
 * calls the store directly.
 */
type LegacyKey = (typeof KEYS)[keyof typeof KEYS];

const DEPRECATED_KEYS = ['@History', '@momentsCount', '@lastFriendsFetchTimestamp'];

type Uid = string | null | undefined;

export const getScopedKey = (uid: Uid, key: string) => (uid ?? '') + key;

// One user's values, or the device's with an empty uid.

export async function set(uid: Uid, key: LegacyKey, value: unknown) {
  keepValue(store, getScopedKey(uid, key), JSON.stringify(value));
}

/** Fails when the stored text is not JSON. */
export async function get<T>(uid: Uid, key: LegacyKey): Promise<T | null> {
  const text = store.getString(getScopedKey(uid, key));
  // A missing text and an empty one both give null, as does a stored JSON null.
  return text ? JSON.parse(text) : null;
}

export async function remove(uid: Uid, key: LegacyKey) {
  store.remove(getScopedKey(uid, key));
}

export async function setNumber(uid: Uid, key: LegacyKey, value: number) {
  keepValue(store, getScopedKey(uid, key), String(value));
}

export async function getNumber(uid: Uid, key: LegacyKey): Promise<number | null> {
  const text = store.getString(getScopedKey(uid, key));
  // `Number('')` would be 0, so an empty text is made NaN and counts as missing, while a stored
  // "0" stays 0.
  const value = text ? Number(text) : Number.NaN;
  return Number.isNaN(value) ? null : value;
}

/**
 * Here 0 counts as no time at all and becomes null, unlike in `getNumber`.
 */
export const getTimestamp = async (uid: Uid, key: LegacyKey) => (await getNumber(uid, key)) || null;

/** Removes what no version reads any more. Gives the errors of the keys that could not be removed. */
export async function cleanDeprecatedKeys(uid: string): Promise<unknown[]> {
  // The async callback turns an error thrown by one removal into a rejection, so the other keys
  // still get their turn.
  const removals = await Promise.allSettled(
    DEPRECATED_KEYS.map(async (key) => store.remove(getScopedKey(uid, key))),
  );
  return removals.flatMap((removal) => (removal.status === 'rejected' ? [removal.reason] : []));
}

// Marks. Without a user there is no answer to give, and "no" would be a wrong one.

function requireUid(uid: Uid): string {
  if (uid) return uid;
  throw new Error('This mark belongs to a user, and no user id was given.');
}

/**
 * Any text that isn't empty counts as a mark, whatever it says. A missing uid rejects instead of
 * answering false.
 */
const hasMark = async (uid: Uid, key: LegacyKey) =>
  Boolean(store.getString(getScopedKey(requireUid(uid), key)));
const setMark = async (uid: Uid, key: LegacyKey) =>
  keepValue(store, getScopedKey(requireUid(uid), key), 'true');

export const hasLoggedNotificationStatusAnalyticsEvent = (uid: Uid) =>
  hasMark(uid, KEYS.HAS_LOGGED_NOTIFICATION_STATUS_EVENT);
export const setHasLoggedNotificationStatusAnalyticsEvent = (uid: Uid) =>
  setMark(uid, KEYS.HAS_LOGGED_NOTIFICATION_STATUS_EVENT);

export const hasDeletedFirstPhoto = (uid: Uid) => hasMark(uid, KEYS.HAS_DELETED_FIRST_PHOTO);
export const setHasDeletedFirstPhoto = (uid: Uid) => setMark(uid, KEYS.HAS_DELETED_FIRST_PHOTO);

/**
 * Unlike the marks above, this one accepts a missing user and then reads the device's own key.
 */
export const isFirstSMSInvite = async (uid: Uid) =>
  !store.getString(getScopedKey(uid, KEYS.SENT_FIRST_SMS_INVITE));
export const setSentFirstSMSInvite = async (uid: Uid) =>
  keepValue(store, getScopedKey(uid, KEYS.SENT_FIRST_SMS_INVITE), 'true');

// Counts and dates

export const getNumSentBrivets = async (uid: Uid) =>
  Number.parseInt(store.getString(getScopedKey(uid, KEYS.NUM_SENT_BRIVETS)) ?? '', 10) || 0;
export const setNumSentBrivets = (uid: Uid, count: number) => setNumber(uid, KEYS.NUM_SENT_BRIVETS, count);
/**
 * A missing or unreadable count is read as 0, so the first increment stores 1.
 */
export const incNumSentBrivets = async (uid: Uid) =>
  setNumSentBrivets(uid, (await getNumSentBrivets(uid)) + 1);

/**
 * Without a stored date this gives the start of 1970, so callers get a date and needn't handle
 * null.
 */
export const getLastOpenedHistoryTodayDate = async (uid: Uid) =>
  new Date(store.getString(getScopedKey(uid, KEYS.LAST_OPENED_HISTORY_TODAY_DATE)) ?? 0);
/**
 * Stored as a bare ISO text without JSON quotes, so `get` would fail on it. An invalid date
 * rejects here, because `toISOString` throws.
 */
export const setLastOpenedHistoryTodayDate = async (uid: Uid, date: Date) =>
  keepValue(store, getScopedKey(uid, KEYS.LAST_OPENED_HISTORY_TODAY_DATE), date.toISOString());

export const getLastPresentedEmailPrompt = (uid: Uid) => getTimestamp(uid, KEYS.LAST_PRESENTED_EMAIL_PROMPT);
export const setLastPresentedEmailPrompt = (uid: Uid, millis: number) =>
  setNumber(uid, KEYS.LAST_PRESENTED_EMAIL_PROMPT, millis);
export const getLastPresentedUsernamePrompt = (uid: Uid) =>
  getTimestamp(uid, KEYS.LAST_PRESENTED_USERNAMES_PROMPT);
export const setLastPresentedUsernamePrompt = (uid: Uid, millis: number) =>
  setNumber(uid, KEYS.LAST_PRESENTED_USERNAMES_PROMPT, millis);

// Reaction emojis

export async function getLastPicked(uid: Uid): Promise<Map<string, Date>> {
  // JSON has no dates, so they come back as ISO texts. Entries whose date is anything else are
  // dropped one by one, and the rest are kept.
  const stored = Object.entries((await get<Record<string, unknown>>(uid, KEYS.LAST_PICKED)) ?? {});
  return new Map(
    stored.flatMap(([emoji, date]) => (typeof date === 'string' ? [[emoji, new Date(date)]] : [])),
  );
}
/**
 * A Map would turn into "{}" as JSON, so it is written as a plain object, whose dates become ISO
 * texts.
 */
export const setLastPicked = (uid: Uid, picks: Map<string, Date>) =>
  set(uid, KEYS.LAST_PICKED, Object.fromEntries(picks));

/**
 * Nothing stored gives an empty map, but a text that isn't JSON rejects.
 */
export const getNumTimesPicked = async (uid: Uid) =>
  new Map(Object.entries((await get<Record<string, number>>(uid, KEYS.NUM_TIMES_PICKED)) ?? {}));
export const setNumTimesPicked = (uid: Uid, counts: Map<string, number>) =>
  set(uid, KEYS.NUM_TIMES_PICKED, Object.fromEntries(counts));

// Plain texts of the device

export const getCurrentLocalFcmTokenHash = async () => store.getString(KEYS.FCM_TOKEN_HASH_KEY) ?? null;
/**
 * Written as it is, so it has to be read with the getter above and not with `get`, which expects
 * JSON.
 */
export const setCurrentLocalFcmTokenHash = async (hash: string) =>
  keepValue(store, KEYS.FCM_TOKEN_HASH_KEY, hash);
export const clearCurrentLocalFcmTokenHash = () => remove('', KEYS.FCM_TOKEN_HASH_KEY);
/**
 * Takes no uid: the token stays the same when another user signs in on the device.
 */
export const getGroupsForceFullRefetchToken = async () =>
  store.getString(KEYS.GROUPS_FORCE_FULL_REFETCH_TOKEN) ?? null;
export const setGroupsForceFullRefetchToken = async (token: string) =>
  keepValue(store, KEYS.GROUPS_FORCE_FULL_REFETCH_TOKEN, token);
