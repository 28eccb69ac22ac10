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
type Answer = Awaited<ReturnType<typeof request>>;

/** Nothing at the server shows a request to a phone number. */
export const sendFriendRequest = (recipient: Recipient) => {
  const { user_uid } = recipient;
  if (!user_uid) return send(recipient);
  return send(recipient, async () => {
    const standing =
      (await readFromServer('outgoing_friend_requests', user_uid)) ??
      (await readFromServer('friends', user_uid));
    return standing && { user_uid };
  });
};

/** The request stands already, so that nothing shows whether the server has sent it again. */
export const resendFriendRequest = (recipient: Recipient) => send(recipient);

async function send(
  recipient: Recipient,
  findRequest?: () => Promise<Answer | undefined>,
): Promise<FriendRequestReceipt> {
  let recaptcha = false;
  const onToken = () => {
    recaptcha = true;
  };
  const call = () => request(recipient, { context: 'send_friend_request', tag: TAG, onToken });
  const { user_uid, status } = await (findRequest ? ensureDone(call, findRequest) : call());
  return { recipientUid: user_uid, needsInvitation: status === 'temp-user', recaptcha };
}
