/*
 * Answers calls about invite links and about following celebrities. An invite token stands for a
 * person: getInviteToken finds or makes it, and fetchUserForInviteToken leads from it back to that
 * person. Before that, resolveDynamicLink turns a stored short link into the link it was made for,
 * or a username into an invite link with its owner's token.
 */
import { randomBytes } from 'node:crypto';
import * as celebrityContract from '../../src/invites/contract';
import * as contract from '../../src/sharing/contract';
import type { Backend } from '../backend';
import { celebritiesIn } from '../celebrities';
import { answerAnyone, answerUser, refuse, type ServerFunctions } from '../defineFunctions';
import { friendshipsIn } from '../friendships';
import { inviteTokens, type ShortLink, shortLinks } from '../inviteLinks';
import { describePerson, findByUsername, friendshipStatus, type UserDocument } from '../people';

/**
 * Nine bytes give exactly 12 base64url characters, with no padding. They are letters, digits,
 * hyphens and underscores, which is what the pattern in resolveDynamicLink accepts; another
 * alphabet would have to fit it too.
 */
const createId = () => randomBytes(9).toString('base64url');

export const inviteFunctions: ServerFunctions = {
  generateInviteToken: answerUser(contract.generateInviteToken, (_, { uid, documents }) => ({
    data: { invite_token: getInviteToken(documents, uid) },
  })),

  createDynamicLink: answerUser(contract.createDynamicLink, ({ dynamicLinkInfo }, { documents }) => {
    const { link, domainUriPrefix, navigationInfo, socialMetaTagInfo } = dynamicLinkInfo;
    // An origin is scheme, host and port, so the paths may differ. A string that is no URL makes
    // the constructor throw.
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

  /** Of a short link, and of the one that is made of somebody's username. */
  resolveDynamicLink: answerAnyone(contract.resolveDynamicLink, ({ link }, { documents }) => {
    const { origin, pathname } = new URL(link);
    // For /links/abc the id is abc. For /Ada nothing matches, id is undefined, and the path is
    // read as a username below.
    const [, id] = /^\/links\/([\w-]+)$/.exec(pathname) ?? [];
    const known = id && shortLinks(documents).get(id);
    if (known) return { data: { link: known.link } };

    const user = findByUsername(documents, pathname.slice(1));
    if (!user || user.username_discoverability_disabled) return refuse(404, 'This link leads nowhere.');
    const token = getInviteToken(documents, user.uid);
    return { data: { link: `${origin}/invites/${token}?type=UsernameLink` } };
  }),

  fetchUserForInviteToken: answerAnyone(
    contract.fetchUserForInviteToken,
    ({ invite_token }, { uid, documents }) => {
      const inviter = inviteTokens(documents).get(invite_token)?.uid;
      // The caller may have no uid here, and then there is no block to look up.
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

/**
 * Tokens are keyed by themselves and not by uid, hence the search through the list. Reusing the
 * known one lets a person's links carry the same token however often they ask.
 */
function getInviteToken(documents: Backend['documents'], uid: string) {
  const tokens = inviteTokens(documents);
  const known = tokens.list().find(({ data }) => data.uid === uid);
  if (known) return known.id;
  const token = createId();
  tokens.set(token, { uid });
  return token;
}

/**
 * An unknown uid, somebody who is no celebrity and a block from either side all give undefined, so
 * the 404 doesn't tell them apart.
 */
function findCelebrity(documents: Backend['documents'], celebrity: string, caller: string) {
  const user = documents.get<UserDocument>(`users/${celebrity}`);
  if (!user?.celebrity || friendshipsIn(documents).isBlockedEitherWay(caller, celebrity)) return undefined;
  return user;
}
