/*
 * Accepts a request through a server function; the proof handed to ensureDone is a record of the
 * person in the server's friends list, turned into a boolean.
 */
import { ensureDone } from '../../core/ensureDone';
import { serverFunction } from '../../core/serverFunction';
import * as contract from '../contract';
import { readFromServer } from '../readFromServer';

const accept = serverFunction('acceptFriendRequest', contract.acceptFriendRequest);

export const acceptFriendRequest = (person: { user_uid: string }) =>
  ensureDone(
    () => accept(person),
    async () => Boolean(await readFromServer('friends', person.user_uid)),
  );
