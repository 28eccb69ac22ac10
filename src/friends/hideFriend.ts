import { ensureAnswered, ensureDone } from '../core/ensureDone';
import { serverFunction } from '../core/serverFunction';
import { onAuthStateChanged } from '../native/auth';
import { createQueues } from '../native/createQueue';
import * as contract from './contract';
import { readFromServer } from './readFromServer';

/** Turns whatever holds into its opposite, so a call too many would undo the one before. */
const toggleFriendHidden = serverFunction('toggleFriendHidden', contract.toggleFriendHidden);

let enqueueForFriend = createQueues();
// What still waits for somebody who has signed out never goes out, and must hold up nobody else.
onAuthStateChanged((user) => {
  if (!user) enqueueForFriend = createQueues();
});

/** Hides a friend, or shows them again. Fails unless the server then has it so, whichever phone has told it. */
export const hideFriend = (uid: string, isHidden: boolean) =>
  enqueueForFriend(uid, async () => {
    const isAsWished = async () => {
      const friend = await readFromServer('friends', uid);
      return friend !== undefined && (friend.hidden === true) === isHidden;
    };
    if (await ensureAnswered(isAsWished)) return;
    await ensureDone(() => toggleFriendHidden({ user_uid: uid }), isAsWished);
    if (!(await ensureAnswered(isAsWished).catch(() => true)))
      throw new Error('Another phone turned it back at once.');
  });
