import { z } from 'zod';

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
export type PublicUserData = z.output<typeof PublicUserDataSchema>;

export const UserSchema = PublicUserDataSchema.extend({
  phone: z.string().optional(),
  /** An account that has not finished signing up. */
  temp: z.boolean().optional(),
  friendship_status: FriendshipStatusSchema.optional(),
  celebrity_data: CelebrityInviteDataSchema.optional(),
});
export type User = z.output<typeof UserSchema>;

export const UsersSchema = z.array(UserSchema);

/**
 * Somebody in a server function's answer, taken as they come: one odd member must not hide a person. What is odd
 * gets reported by `safeParseUser`.
 */
export const AnyUserSchema = z.custom<User>(
  (user) => typeof (user as Partial<User> | null)?.uid === 'string',
);
