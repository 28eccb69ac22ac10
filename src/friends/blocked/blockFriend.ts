/*
 * Blocks a person through a server function, and hands ensureDone a read of the server's own
 * blocked list as proof.
 */
import { ensureDone } from '../../core/ensureDone';
import { serverFunction } from '../../core/serverFunction';
import * as contract from '../contract';
import { isBlockedAtServer } from '../readFromServer';

const block = serverFunction('blockFriend', contract.blockFriend);

export const blockFriend = (person: { user_uid: string }) =>
  ensureDone(
    () => block(person),
    () => isBlockedAtServer(person.user_uid),
  );
