import { logger } from '../core/logger';
import { serverFunction } from '../core/serverFunction';
import * as contract from './contract';

const fetchUserForInviteToken = serverFunction('fetchUserForInviteToken', contract.fetchUserForInviteToken);

/** Whose invite link it is; undefined when there is nobody, or nobody to be reached. Never fails. */
export async function fetchUserByInviteToken(invite_token: string): Promise<contract.InviteUser | undefined> {
  try {
    const { user, celebrity_data } = await fetchUserForInviteToken({ invite_token });
    if (user.celebrity && !celebrity_data) throw new Error(`The celebrity ${user.uid} has no celebrity_data`);
    return { ...user, celebrity_data };
  } catch (cause) {
    logger.error(new Error('Fetch user for invite token failed', { cause }));
    return undefined;
  }
}
