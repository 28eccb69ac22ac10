import { createMMKV } from 'react-native-mmkv';
import { fileExists } from '../../native/files';
import { batchDeleteFiles } from '../files';
import { logger } from '../logger';
import { timestampReplacer, timestampReviver } from '../timestamps';
import { keepValue } from './keepValue';

/** What the server last said, and small marks of each user; a sign-out clears them. */
export const cacheMMKV = createMMKV({ id: 'fetchUser' });

type Reviver = (key: string, value: unknown) => unknown;

function getJSONValue<T>(key: string, id: string, options: { drop?: boolean; reviver?: Reviver } = {}) {
  const text = cacheMMKV.getString(key);
  if (!text) return null;
  try {
    return JSON.parse(text, options.reviver) as T;
  } catch (cause) {
    if (options.drop) cacheMMKV.remove(key);
    logger.error(new Error(`Error parsing key with id = "${id}" from mmkv cache`, { cause }), 'mmkv/cache');
    return null;
  }
}

/** Readers go through every entry: of a damaged list they get what is left, and nothing of what is no list. */
function getJSONList<T>(key: string, id: string, options: { drop: boolean }) {
  const list = getJSONValue<(T | null)[]>(key, id, options);
  return Array.isArray(list) ? list.filter((entry) => entry !== null) : null;
}

const setJSONValue = (key: string, value: unknown) => keepValue(cacheMMKV, key, JSON.stringify(value));

/** A list of each user under "name_uid". An unreadable one is dropped unless it says `keep`. */
const listOfUser = <T>(name: string, { keep = false } = {}) => ({
  get: (uid: string) => getJSONList<T>(`${name}_${uid}`, name, { drop: !keep }),
  set: (uid: string, list: T[]) => setJSONValue(`${name}_${uid}`, list),
});
const markerOf = (name: string) => ({
  get: (id: string) => cacheMMKV.getBoolean(`${name}_${id}`),
  set: (id: string) => keepValue(cacheMMKV, `${name}_${id}`, true),
});
const numberOfUser = (name: string) => ({
  get: (uid: string) => cacheMMKV.getNumber(`${name}_${uid}`),
  set: (uid: string, value: number) => keepValue(cacheMMKV, `${name}_${uid}`, value),
});

const friends = listOfUser<object>('friends', { keep: true });
const hiddenFriendUids = listOfUser<string>('hidden_friend_uids');
const dismissedFofUids = listOfUser<string>('dismissed_fof_uids');
const dismissedSuggestionContacts = listOfUser<string>('dismissed_suggestion_contacts');

const timestamp = numberOfUser('timestamp');
const friendsFetchTimestamp = numberOfUser('friends_fetch_timestamp');
const sessionCount = numberOfUser('session_count');
const lastPresentedBirthdayPrompt = numberOfUser('last_presented_birthday_prompt');

const sentBrivet = markerOf('has_sent_brivet');
const receivedBrivet = markerOf('has_received_brivet');
const featureDiscoveryPopup = markerOf('feature_discovery_popup_viewed');

interface JournalingMonthCount {
  count: number;
  startMillis: number;
  endMillis: number;
}

/** One ISO week of what somebody saw of the weekly posts, or of the posts themselves. */
interface IsoWeek {
  isoWeek: number;
  isoYear: number;
}
type LastSeenReactions = IsoWeek & { lastSeenReactions: Record<string, number> };
type SeenPosts = IsoWeek & { seenPosts: unknown };
type CachedPosts = IsoWeek & { response: unknown };

/** What this store reads of a moment that was not yet sent and reconciled. */
export interface StoredLocalMoment {
  upload_status: string;
  media_to_upload: { uri: string };
  thumbnail_url: string;
  /** The video that is sent. The media is then the camera's own recording, which the system may remove. */
  video_url?: string;
}
type LocalMoments<Moment> = Record<string, Moment>;

const localMomentsKey = (uid: string) => `local_moments_${uid}`;
const isLocalMomentsKey = (key: string) => key.startsWith(localMomentsKey(''));

/** Where `createUnsentList` keeps what each user made and the server doesn't have yet. */
export const unsentListKey = (name: string, uid: string) => `unsent_${name}_${uid}`;
const isUnsentKey = (key: string) => key.startsWith('unsent_') || isLocalMomentsKey(key);

const getFiles = ({ media_to_upload, thumbnail_url, video_url }: StoredLocalMoment) => [
  media_to_upload.uri,
  thumbnail_url,
  ...(video_url ? [video_url] : []),
];
const readLocalMoments = <Moment>(uid: string) =>
  getJSONValue<LocalMoments<Moment>>(localMomentsKey(uid), 'local_moments', { drop: true });

function deleteFilesOf(uid: string) {
  const moments = Object.values(readLocalMoments<StoredLocalMoment | null>(uid) ?? {});
  batchDeleteFiles(moments.flatMap((moment) => (moment?.media_to_upload ? getFiles(moment) : [])));
}

const isFinished = ({ upload_status }: StoredLocalMoment) =>
  upload_status === 'pending_deletion' || upload_status === 'uploaded';

/**
 * Of a finished moment only its files matter, which the next start deletes. The rest would be written again with
 * every photo.
 */
function pickWhatLasts(moment: StoredLocalMoment): StoredLocalMoment {
  if (!isFinished(moment)) return moment;
  const { upload_status, media_to_upload, thumbnail_url, video_url } = moment;
  return { upload_status, media_to_upload: { uri: media_to_upload.uri }, thumbnail_url, video_url };
}

async function isPending(moment: StoredLocalMoment | null) {
  // One that is damaged must not hide the others.
  if (!moment?.media_to_upload) return false;
  if (isFinished(moment)) {
    batchDeleteFiles(getFiles(moment));
    return false;
  }
  const { media_to_upload, thumbnail_url, video_url } = moment;
  const media = video_url ?? media_to_upload.uri;
  return (await mayExist(thumbnail_url)) && (await mayExist(media));
}

/** An unsent photo is given up only when its file is known to be gone, not when the look-up fails. */
const mayExist = (uri: string) => fileExists(uri).catch(() => true);

/** The moments still to be sent, by md5. Finished ones and those that lost their files are dropped. */
async function getLocalMoments<Moment extends StoredLocalMoment>(
  uid: string,
): Promise<LocalMoments<Moment> | null> {
  const moments = readLocalMoments<Moment>(uid);
  if (!moments) return null;
  const checked = await Promise.all(
    Object.entries(moments).map(async ([md5, moment]) => ((await isPending(moment)) ? null : md5)),
  );
  const dropped = checked.filter((md5) => md5 !== null);
  if (dropped.length === 0) return moments;

  // A photo can have been taken while the files were looked at; writing back what was read before
  // would lose it.
  const remaining = readLocalMoments<Moment>(uid) ?? {};
  for (const md5 of dropped) delete remaining[md5];
  setJSONValue(localMomentsKey(uid), remaining);
  return remaining;
}

const rewindMomentPicksKey = (eventId: string) => `rewind_moment_picks_${eventId}`;
const journalingMonthCountKey = (uid: string, month: string) => `journaling_month_count_${uid}_${month}`;
const inviteLinkKey = (uid: string, source: string) => `invite_link_${uid}_${source}`;

// Values whose shape belongs to a higher room are typed by their reader.
export const cache = {
  /** The JSON text of a user's record; the reader parses it. */
  getUser: (uid: string) => cacheMMKV.getString(uid),
  setUser: (uid: string, user: object) => setJSONValue(uid, user),
  getTimestamp: timestamp.get,
  setTimestamp: timestamp.set,

  getCurrentUserProfile: <Profile>(uid: string) =>
    getJSONValue<Profile>(`user_profile_${uid}`, 'user_profile', { reviver: timestampReviver }),
  setCurrentUserProfile: (uid: string, profile: unknown) =>
    keepValue(cacheMMKV, `user_profile_${uid}`, JSON.stringify(profile, timestampReplacer)),

  getFriends: <Friend>(uid: string) => friends.get(uid) as Friend[] | null,
  setFriends: friends.set,
  getIsFriendsMigrated: (uid: string) => cacheMMKV.getBoolean(`is_friends_migrated_${uid}`),
  setIsFriendsMigrated: (uid: string, migrated: boolean) =>
    keepValue(cacheMMKV, `is_friends_migrated_${uid}`, migrated),
  getFriendsFetchTimestamp: friendsFetchTimestamp.get,
  setFriendsFetchTimestamp: friendsFetchTimestamp.set,
  getHiddenFriendUids: hiddenFriendUids.get,
  setHiddenFriendUids: hiddenFriendUids.set,
  getBlockedUsers: <BlockedUser>(uid: string) =>
    getJSONList<BlockedUser>(`blocked_users_${uid}`, 'blocked_users', { drop: true }),
  setBlockedUsers: (uid: string, users: unknown[]) => setJSONValue(`blocked_users_${uid}`, users),
  getDismissedFofUids: dismissedFofUids.get,
  setDismissedFofUids: dismissedFofUids.set,
  getDismissedSuggestionContacts: dismissedSuggestionContacts.get,
  setDismissedSuggestionContacts: dismissedSuggestionContacts.set,

  getLocalMoments,
  setLocalMoments: (uid: string, moments: LocalMoments<StoredLocalMoment>) =>
    setJSONValue(
      localMomentsKey(uid),
      Object.fromEntries(Object.entries(moments).map(([md5, moment]) => [md5, pickWhatLasts(moment)])),
    ),
  /** Fails when the phone is full. */
  addLocalMoment: (uid: string, md5: string, moment: StoredLocalMoment) =>
    cacheMMKV.set(localMomentsKey(uid), JSON.stringify({ ...readLocalMoments(uid), [md5]: moment })),

  dropUnsentOfOthers(uid: string) {
    for (const key of cacheMMKV.getAllKeys()) {
      if (!isUnsentKey(key) || key.endsWith(`_${uid}`)) continue;
      if (isLocalMomentsKey(key)) deleteFilesOf(key.slice(localMomentsKey('').length));
      cacheMMKV.remove(key);
    }
  },
  clearAllButUnsent() {
    for (const key of cacheMMKV.getAllKeys()) if (!isUnsentKey(key)) cacheMMKV.remove(key);
  },
  getHasSentBrivet: sentBrivet.get,
  setHasSentBrivet: sentBrivet.set,
  getHasReceivedBrivet: receivedBrivet.get,
  setHasReceivedBrivet: receivedBrivet.set,

  /** `month` as "YYYY-MM". */
  getJournalingMonthCount: (uid: string, month: string) =>
    getJSONValue<JournalingMonthCount>(journalingMonthCountKey(uid, month), 'journaling_month_count', {
      drop: true,
    }),
  setJournalingMonthCount: (uid: string, month: string, value: JournalingMonthCount) =>
    setJSONValue(journalingMonthCountKey(uid, month), value),
  getRewindMomentPicks: <Pick>(eventId: string) =>
    getJSONList<Pick>(rewindMomentPicksKey(eventId), 'rewind_moment_picks', { drop: true }),
  setRewindMomentPicks: (eventId: string, picks: unknown[]) =>
    setJSONValue(rewindMomentPicksKey(eventId), picks),
  /** Removes the picks of every other event. */
  sweepRewindMomentPicks(eventId: string) {
    for (const key of cacheMMKV.getAllKeys()) {
      if (key.startsWith(rewindMomentPicksKey('')) && key !== rewindMomentPicksKey(eventId)) {
        cacheMMKV.remove(key);
      }
    }
  },

  getQuorvaleLastSeenComment: () => cacheMMKV.getNumber('quorvale/last_seen_comment'),
  setQuorvaleLastSeenComment: (millis: number) => keepValue(cacheMMKV, 'quorvale/last_seen_comment', millis),
  getQuorvaleLastSeenReactions: () =>
    getJSONValue<LastSeenReactions>('quorvale/last_seen_reactions', 'quorvale/last_seen_reactions'),
  setQuorvaleLastSeenReactions: (value: LastSeenReactions) =>
    setJSONValue('quorvale/last_seen_reactions', value),
  getQuorvaleSeenPosts: () => getJSONValue<SeenPosts>('quorvale/seen_posts', 'quorvale/seen_posts'),
  setQuorvaleSeenPosts: (value: SeenPosts) => setJSONValue('quorvale/seen_posts', value),
  getQuorvalePosts: (uid: string) => getJSONValue<CachedPosts>(`quorvale/posts_${uid}`, 'quorvale/posts'),
  setQuorvalePosts: (uid: string, value: CachedPosts) => setJSONValue(`quorvale/posts_${uid}`, value),

  getSessionCount: (uid: string) => sessionCount.get(uid) ?? 0,
  incrementSessionCount(uid: string) {
    const count = (sessionCount.get(uid) ?? 0) + 1;
    sessionCount.set(uid, count);
    return count;
  },
  getFeatureDiscoveryPopupViewed: featureDiscoveryPopup.get,
  setFeatureDiscoveryPopupViewed: featureDiscoveryPopup.set,
  getLastPresentedBirthdayPrompt: lastPresentedBirthdayPrompt.get,
  setLastPresentedBirthdayPrompt: lastPresentedBirthdayPrompt.set,

  getLastDisplayedWeatherCaption: <Caption>() =>
    getJSONValue<Caption>('last_displayed_weather_caption', 'last_displayed_weather_caption', { drop: true }),
  setLastDisplayedWeatherCaption: (value: unknown) => setJSONValue('last_displayed_weather_caption', value),

  getGroupBlockedWarningSuppressed: (groupId: string) =>
    cacheMMKV.getBoolean(`group_blocked_warning_suppressed_${groupId}`) ?? false,
  setGroupBlockedWarningSuppressed: (groupId: string, suppressed: boolean) =>
    keepValue(cacheMMKV, `group_blocked_warning_suppressed_${groupId}`, suppressed),

  getInviteToken: (uid: string) => cacheMMKV.getString(`invite_token_${uid}`),
  setInviteToken: (uid: string, token: string) => keepValue(cacheMMKV, `invite_token_${uid}`, token),
  /** `source` is "Link" or "QRCode". */
  getInviteLink: (uid: string, source: string) => cacheMMKV.getString(inviteLinkKey(uid, source)),
  setInviteLink: (uid: string, source: string, link: string) =>
    keepValue(cacheMMKV, inviteLinkKey(uid, source), link),
};
