/*
 * Ends a friendship through a server function; the proof handed to ensureDone is that the server's
 * friends list has no record of the person.
 */
import { ensureDone } from '../core/ensureDone';
import { serverFunction } from '../core/serverFunction';
import * as contract from './contract';
import { readFromServer } from './readFromServer';

const remove = serverFunction('removeFriend', contract.removeFriend);

export const removeFriend = (person: { user_uid: string }) =>
  ensureDone(
    () => remove(person),
    async () => !(await readFromServer('friends', person.user_uid)),
  );
