import { ensureDone } from '../../core/ensureDone';
import { BrivetRecaptchaAction } from '../../session/attestation';
import { guardedFunction } from '../../session/guardedFunction';
import * as contract from '../contract';
import { readFromServer } from '../readFromServer';
import { androidFriendingRecaptchaEnabled } from '../remoteValues';

const request = guardedFunction('sendFriendRequest', contract.sendFriendRequest, {
  action: () => BrivetRecaptchaAction.SEND_FRIEND_REQUEST,
  isEnabled: androidFriendingRecaptchaEnabled,
});

const TAG = 'FriendsPage';

export interface FriendRequestReceipt {
  recipientUid?: string;
  /** The number belongs to nobody yet. */
  needsInvitation: boolean;
  /** Whether the call carried an anti-bot token. */
  recaptcha: boolean;
}

type Recipient = Parameters<typeof request>[0];

export const sendFriendRequest = (recipient: Recipient) =>
  send(recipient, async () => {
    const { user_uid: uid } = recipient;
    if (!uid) return false;
    const lists = ['outgoing_friend_requests', 'friends'] as const;
    return (await Promise.all(lists.map((list) => readFromServer(list, uid)))).some(Boolean);
  });

/** The request stands already, so that nothing shows whether the server has sent it again. */
export const resendFriendRequest = (recipient: Recipient) => send(recipient, async () => false);

async function send(recipient: Recipient, isDone: () => Promise<boolean>): Promise<FriendRequestReceipt> {
  let recaptcha = false;
  const onToken = () => {
    recaptcha = true;
  };
  const answer = await ensureDone(
    () => request(recipient, { context: 'send_friend_request', tag: TAG, onToken }),
    isDone,
  );
  return { recipientUid: answer?.user_uid, needsInvitation: answer?.status === 'temp-user', recaptcha };
}
