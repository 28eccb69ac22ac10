import { randomBytes } from 'node:crypto';
import * as celebrityContract from '../../src/invites/contract';
import * as contract from '../../src/sharing/contract';
import type { Backend } from '../backend';
import { celebritiesIn } from '../celebrities';
import { answerAnyone, answerUser, refuse, type ServerFunctions } from '../defineFunctions';
import { friendshipsIn } from '../friendships';
import { inviteTokens, type ShortLink, shortLinks } from '../inviteLinks';
import { describePerson, friendshipStatus, type UserDocument } from '../people';

const createId = () => randomBytes(9).toString('base64url');

export const inviteFunctions: ServerFunctions = {
  /** A phone may ask twice; whatever it was given stays valid. */
  generateInviteToken: answerUser(contract.generateInviteToken, (_, { uid, documents }) => {
    const invite_token = createId();
    inviteTokens(documents).set(invite_token, { uid });
    return { data: { invite_token } };
  }),

  createDynamicLink: answerUser(contract.createDynamicLink, ({ dynamicLinkInfo }, { documents }) => {
    const { link, domainUriPrefix, navigationInfo, socialMetaTagInfo } = dynamicLinkInfo;
    if (new URL(link).origin !== new URL(domainUriPrefix).origin) {
      return refuse(400, 'Short links lead to pages of their own domain only.');
    }
    const id = createId();
    shortLinks(documents).set(id, {
      link,
      opensAtOnce: navigationInfo.enableForcedRedirect,
      title: socialMetaTagInfo.socialTitle,
      description: socialMetaTagInfo.socialDescription,
    } satisfies ShortLink);
    return { data: { link: `${domainUriPrefix}/${id}` } };
  }),

  resolveDynamicLink: answerAnyone(contract.resolveDynamicLink, ({ link }, { documents }) => {
    const [, id] = /^\/links\/([\w-]+)$/.exec(new URL(link).pathname) ?? [];
    const known = id && shortLinks(documents).get(id);
    return known ? { data: { link: known.link } } : refuse(404, 'This link leads nowhere.');
  }),

  fetchUserForInviteToken: answerAnyone(
    contract.fetchUserForInviteToken,
    ({ invite_token }, { uid, documents }) => {
      const inviter = inviteTokens(documents).get(invite_token)?.uid;
      const isHidden = !inviter || (uid && friendshipsIn(documents).hasBlocked(inviter, uid));
      const person = isHidden ? undefined : describePerson(documents, inviter, uid);
      if (!person) return refuse(404, 'Nobody has this invite link.');
      const { celebrity_data, ...user } = person;
      return { data: { user, celebrity_data } };
    },
  ),

  getFriendshipStatus: answerUser(celebrityContract.getFriendshipStatus, ({ user_id }, { uid, documents }) =>
    friendshipStatus(documents, uid, user_id),
  ),

  sendFollowRequest: answerUser(
    celebrityContract.sendFollowRequest,
    ({ celebrity_uid }, { uid, documents }) => {
      const celebrity = findCelebrity(documents, celebrity_uid, uid);
      if (!celebrity) return refuse(404, 'There is no such person to follow.');
      celebritiesIn(documents).follow(uid, celebrity);
    },
  ),

  deleteFollowRequest: answerUser(celebrityContract.deleteFollowRequest, ({ user_uid }, { uid, documents }) =>
    celebritiesIn(documents).unfollow(uid, user_uid),
  ),
};

function findCelebrity(documents: Backend['documents'], celebrity: string, caller: string) {
  const user = documents.get<UserDocument>(`users/${celebrity}`);
  if (!user?.celebrity || friendshipsIn(documents).isBlockedEitherWay(caller, celebrity)) return undefined;
  return user;
}
