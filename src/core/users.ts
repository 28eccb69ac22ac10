/*
 * Defines what a person's record looks like, fetches it from the server or the phone's cache, and
 * makes initials from names. The schemas serve to report odd records, not to reject them: fetched
 * and cached data is handed on as it came. A fetch that finds somebody also refreshes the cache,
 * provided that the same account is still signed in. The initials depend on none of this and work
 * for contacts, too.
 */
import { z } from 'zod';
import { getCurrentUser } from '../native/auth';
import { getFirstCharacterOrEmoji } from './emoji';
import { logger } from './logger';
import { MMKVStorage } from './MMKVStorage';
import { androidUserSchemaLogEnabled } from './remoteConfig/values';
import { type FunctionResult, fetchUserV2, safeParseFunctionResponse } from './serverFunctions';

/** The one badge that people can wear: a heart on their picture. */
export const PROFILE_BADGE_ID = 'heart_badge';

export const doesUserHaveProfileBadge = (badge: unknown) => badge === PROFILE_BADGE_ID;

/** How somebody stands to the current user. */
export const FriendshipStatusSchema = z.enum([
  'friends',
  'current-user',
  'incoming-request',
  'outgoing-request',
  'none',
  'incoming-follow-request',
  'outgoing-follow-request',
  'follower-waitlist',
]);
export type FriendshipStatus = z.output<typeof FriendshipStatusSchema>;

export const CelebrityInviteDataSchema = z.object({
  friend_count: z.number(),
  max_friends: z.number(),
  celebrity_invite_title: z.string().optional(),
  celebrity_invite_subtitle: z.string().optional(),
  celebrity_invite_second_subtitle: z.string().optional(),
  celebrity_invite_page1_text: z.string().optional(),
  celebrity_invite_page2_text: z.string().optional(),
  celebrity_invite_page2_image_url: z.string().optional(),
  celebrity_presave_button: z.object({ title: z.string(), url: z.string() }).optional(),
});
export type CelebrityInviteData = z.output<typeof CelebrityInviteDataSchema>;

/**
 * Null and a missing badge pass silently. Any other value becomes null instead of failing the
 * whole record, so "crown" costs one log entry at most.
 */
const BadgeSchema = z
  .literal(PROFILE_BADGE_ID)
  .nullish()
  .catch(({ value }) => {
    if (androidUserSchemaLogEnabled()) {
      logger.error(new Error(`Invalid value for 'badge': "${value}"`));
    }
    return null;
  });

/** What anybody may see of somebody. */
export const PublicUserDataSchema = z.object({
  uid: z.string(),
  first_name: z.string(),
  last_name: z.string(),
  username: z.string().nullish(),
  profile_picture_url: z.string().nullish(),
  celebrity: z.boolean().optional(),
  badge: BadgeSchema,
  celebrity_invite_image_urls: z.array(z.string()).optional(),
});
export type PublicUserData = z.output<typeof PublicUserDataSchema>;

/**
 * The added fields are all optional, so a record with nothing but the public fields passes here as
 * well.
 */
export const UserSchema = PublicUserDataSchema.extend({
  phone: z.string().optional(),
  /** An account that has not finished signing up. */
  temp: z.boolean().optional(),
  friendship_status: FriendshipStatusSchema.optional(),
  celebrity_data: CelebrityInviteDataSchema.optional(),
});
export type User = z.output<typeof UserSchema>;

export const UsersSchema = z.array(UserSchema);

// These three only report records that don't look as they should; people see them all the same.

export function safeParseUser(value: unknown, source: string) {
  // Checked before parsing, so that nothing is validated or logged while the flag is off. The
  // parsed copy is dropped, and callers go on with the value they had.
  if (!androidUserSchemaLogEnabled()) return;
  const { error } = UserSchema.safeParse(value);
  if (error) logger.error(new Error(`Invalid ${source} user response`, { cause: error }));
}

/**
 * A list gets one report however many records in it are wrong; the cause holds the details. Wrong
 * badges are logged one by one besides.
 */
export function safeParseUsers(list: unknown, source: string) {
  if (!androidUserSchemaLogEnabled()) return;
  const { error } = UsersSchema.safeParse(list);
  if (error) logger.error(new Error(`Invalid ${source} users response`, { cause: error }));
}

export function safeParseUsersResponse(result: FunctionResult, source: string) {
  if (!androidUserSchemaLogEnabled()) return;
  const outcome = safeParseFunctionResponse(result, UsersSchema);
  if (!outcome.success) {
    logger.error(new Error(`Invalid ${source} users response`, { cause: outcome.error }));
  }
}

/** The user's record from the server, or null when there is none. */
async function fetchUser(uid: string) {
  // The status inside the body decides: anything but 200 counts as no record. A call that rejects
  // is not caught here and reaches the caller.
  const { data: body } = await fetchUserV2({ user_uid: uid });
  if (body.status !== 200) return null;
  safeParseUser(body.data, 'fetchUserV2');
  // The cast checks nothing, so a field that the type promises can still be missing at run time.
  return body.data as User;
}

/**
 * Wraps the record in an object with a `data()` method, where a missing person is undefined rather
 * than null. It neither reads nor writes the cache.
 */
export async function fetchUserByUid(uid: string) {
  const user = await fetchUser(uid);
  return { data: () => user ?? undefined };
}

/**
 * Reads the cache only when `source` is "cache", and falls back to the server when nothing is
 * stored. Both ways to the server refresh the cache, while a null answer leaves the old entry in
 * place.
 */
export async function fetchUserByUidWithCache(
  uid: string,
  { source }: { source?: 'cache' } = {},
): Promise<User | null> {
  const cached = source === 'cache' && MMKVStorage.cache.getUser(uid);
  if (cached) {
    const user = JSON.parse(cached);
    safeParseUser(user, 'cache');
    return user;
  }
  // Noted before the request, to be compared after it. If one account signs out and another signs
  // in during the wait, the caller still gets the record, but it isn't stored.
  const reader = getCurrentUser()?.uid;
  const user = await fetchUser(uid);
  // Whoever has signed out meanwhile leaves nobody's profile on the phone.
  if (user && getCurrentUser()?.uid === reader) {
    MMKVStorage.cache.setUser(uid, user);
    MMKVStorage.cache.setTimestamp(uid, Date.now());
  }
  return user;
}

/**
 * Trimming must come first, or " élise " would give a space instead of "É".
 */
const getInitial = (name: string | null | undefined) => getFirstCharacterOrEmoji(name?.trim()).toUpperCase();

interface Named {
  first_name?: string | null;
  last_name?: string | null;
}

/**
 * No user gives null, whereas a user with empty names gives an object of empty strings.
 */
export function generateUserInitials(user: Named | null | undefined) {
  if (!user) return null;
  const firstInitial = getInitial(user.first_name);
  const lastInitial = getInitial(user.last_name);
  return { twoInitialsTogether: firstInitial + lastInitial, firstInitial, lastInitial };
}

export function generateContactInitials(contact: { name?: string | null }) {
  if (!contact.name) return null;
  // Only the first two parts count: "Mary Ann Lee" gives "MA". A name of nothing but spaces passes
  // the check above and ends in empty initials, not null.
  const [first_name, last_name] = contact.name.trim().split(' ');
  return generateUserInitials({ first_name, last_name });
}
