import { z } from 'zod';
import { dataOf, documentId } from '../core/contract';
import { CelebrityInviteDataSchema, FriendshipStatusSchema, PublicUserDataSchema } from '../people/users';

/** Stands for the caller in all their invite links. It goes into a path as it is. */
export const generateInviteToken = {
  payload: z.object({}),
  reply: dataOf(z.object({ invite_token: z.string().min(1) })),
};

/** Makes a short link that leads to `link`, with a preview for the apps in which it is shared. */
export const createDynamicLink = {
  payload: z.object({
    dynamicLinkInfo: z.object({
      link: z.url(),
      domainUriPrefix: z.url(),
      androidInfo: z.object({ androidPackageName: z.string() }),
      iosInfo: z.object({ iosBundleId: z.string(), iosAppStoreId: z.string() }),
      /** Without it, a browser shows the preview first. */
      navigationInfo: z.object({ enableForcedRedirect: z.boolean() }),
      socialMetaTagInfo: z.object({
        socialTitle: z.string(),
        socialDescription: z.string(),
        socialImageLink: z.string(),
      }),
    }),
  }),
  reply: dataOf(z.object({ link: z.string().min(1) })),
};

export const resolveDynamicLink = {
  payload: z.object({ link: z.url() }),
  reply: dataOf(z.object({ link: z.string().min(1) })),
};

/** Somebody whose link was opened. */
export const InviteUserSchema = PublicUserDataSchema.extend({
  friendship_status: FriendshipStatusSchema,
  celebrity_data: CelebrityInviteDataSchema.optional(),
});
export type InviteUser = z.output<typeof InviteUserSchema>;

/** Whose invite link it is, for people who are signed out, too. */
export const fetchUserForInviteToken = {
  payload: z.object({ invite_token: documentId }),
  reply: dataOf(
    z.object({
      user: InviteUserSchema.omit({ celebrity_data: true }),
      celebrity_data: CelebrityInviteDataSchema.optional(),
    }),
  ),
};
