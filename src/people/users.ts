import { z } from 'zod';
import { readRecord } from '../core/records';

/** The one badge that people can wear: a heart on their picture. */
export const PROFILE_BADGE_ID = 'heart_badge' as const;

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

/** What anybody may see of somebody. */
export const PublicUserDataSchema = z.object({
  uid: z.string(),
  first_name: z.string(),
  last_name: z.string(),
  username: z.string().nullish(),
  profile_picture_url: z.string().nullish(),
  celebrity: z.boolean().optional(),
  badge: z.literal(PROFILE_BADGE_ID).nullish().catch(null),
  celebrity_invite_image_urls: z.array(z.string()).optional(),
});

export const UserSchema = PublicUserDataSchema.extend({
  phone: z.string().optional(),
  /** An account that has not finished signing up. */
  temp: z.boolean().optional(),
  friendship_status: FriendshipStatusSchema.optional(),
  celebrity_data: CelebrityInviteDataSchema.optional(),
});
export type User = z.output<typeof UserSchema>;

export const UsersSchema = z.array(UserSchema);

const { shape } = UserSchema;

/** Somebody as they can be shown, whatever their record holds: what is odd about it is taken as missing. */
const ShownUserSchema = z.object({
  uid: z.string(),
  first_name: z.string().catch(''),
  last_name: z.string().catch(''),
  username: shape.username.catch(null),
  profile_picture_url: shape.profile_picture_url.catch(null),
  celebrity: shape.celebrity.catch(undefined),
  badge: shape.badge,
  celebrity_invite_image_urls: shape.celebrity_invite_image_urls.catch(undefined),
  phone: shape.phone.catch(undefined),
  temp: shape.temp.catch(undefined),
  friendship_status: shape.friendship_status.catch(undefined),
  celebrity_data: shape.celebrity_data.catch(undefined),
}) satisfies z.ZodType<User>;

/** People from the server or this phone's stores. Whoever has no uid is left out. */
export const readUsers = (records: readonly unknown[]): User[] =>
  records.flatMap((record) => readRecord(ShownUserSchema, record, 'a person') ?? []);

/**
 * Somebody in a server function's answer, as they come: `safeParseUser` reports what is odd and gives what can be
 * shown.
 */
export const AnyUserSchema = z.custom<User>(
  (user) => typeof (user as Partial<User> | null)?.uid === 'string',
);
