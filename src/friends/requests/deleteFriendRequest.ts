/*
 * Declines or takes back a request through a server function. The proof reads the list that the
 * direction names: "incoming" looks in `incoming_friend_requests`, where the record must be gone.
 */
import { ensureDone } from '../../core/ensureDone';
import { serverFunction } from '../../core/serverFunction';
import * as contract from '../contract';
import { readFromServer } from '../readFromServer';

const remove = serverFunction('deleteFriendRequest', contract.deleteFriendRequest);

interface Request {
  user_uid: string;
  direction: 'incoming' | 'outgoing';
}

export const deleteFriendRequest = (request: Request) =>
  ensureDone(
    () => remove(request),
    async () => !(await readFromServer(`${request.direction}_friend_requests`, request.user_uid)),
  );
