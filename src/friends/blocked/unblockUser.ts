/*
 * Lifts a block through a server function; the proof handed to ensureDone is that the server's
 * blocked list lacks the person's id.
 */
import { ensureDone } from '../../core/ensureDone';
import { serverFunction } from '../../core/serverFunction';
import * as contract from '../contract';
import { isBlockedAtServer } from '../readFromServer';

const unblock = serverFunction('unblockUser', contract.unblockUser);

export const unblockUser = (person: { user_uid: string }) =>
  ensureDone(
    () => unblock(person),
    async () => !(await isBlockedAtServer(person.user_uid)),
  );
