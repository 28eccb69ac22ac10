import { BrivetRecaptchaAction } from '../../session/attestation';
import { guardedFunction } from '../../session/guardedFunction';
import * as contract from '../contract';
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

export async function sendFriendRequest(
  recipient: Parameters<typeof request>[0],
): Promise<FriendRequestReceipt> {
  let recaptcha = false;
  const { user_uid, status } = await request(recipient, {
    context: 'send_friend_request',
    tag: TAG,
    onToken: () => {
      recaptcha = true;
    },
  });
  return { recipientUid: user_uid, needsInvitation: status === 'temp-user', recaptcha };
}
