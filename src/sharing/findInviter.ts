import { serverFunction } from '../core/serverFunction';
import * as contract from './contract';
import { isInviteUrl, parseInviteLink } from './inviteUrl';

const resolveDynamicLink = serverFunction('resolveDynamicLink', contract.resolveDynamicLink);
const fetchUserForInviteToken = serverFunction('fetchUserForInviteToken', contract.fetchUserForInviteToken);

/** Short links say nothing of themselves: the server knows where they lead. */
async function findInviteUrl(url: string): Promise<string | undefined> {
  if (isInviteUrl(url)) return url;
  if (!/^https?:\/\//.test(url)) return undefined;
  const { link } = await resolveDynamicLink({ link: url });
  return isInviteUrl(link) ? link : undefined;
}

async function fetchUserByInviteToken(invite_token: string): Promise<contract.InviteUser> {
  const { user, celebrity_data } = await fetchUserForInviteToken({ invite_token });
  if (user.celebrity && !celebrity_data) throw new Error(`The celebrity ${user.uid} has no celebrity_data`);
  return { ...user, celebrity_data };
}

/** Whose invite a link is; undefined when it is none. `onInvite` tells as soon as it is known to be one. */
export async function findInviter(url: string, onInvite?: () => void) {
  const inviteUrl = await findInviteUrl(url);
  if (!inviteUrl) return undefined;
  const { token, platform } = parseInviteLink(inviteUrl);
  if (!token) return undefined;
  onInvite?.();
  return { user: await fetchUserByInviteToken(token), platform };
}
