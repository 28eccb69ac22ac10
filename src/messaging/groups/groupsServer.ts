import { serverFunction } from '../../core/serverFunction';
import { BrivetRecaptchaAction, getRecaptchaTokenUnlessAttested } from '../../session/attestation';
import { androidGroupMembershipRecaptchaEnabled } from '../remoteValues';
import * as contract from './contract';

/** Who is in a group is changed by people only: a device that can't be attested takes an anti-bot token along. */
const forPeople =
  <Payload extends object, Reply>(call: (payload: Payload) => Promise<Reply>) =>
  async (payload: Payload) => {
    const recaptcha_token = androidGroupMembershipRecaptchaEnabled()
      ? await getRecaptchaTokenUnlessAttested(
          BrivetRecaptchaAction.GROUP_MEMBERSHIP,
          'group_membership',
          'groupMembershipRecaptcha',
        )
      : undefined;
    return call({ ...payload, recaptcha_token });
  };

/** What the groups ask of the server. */
export const groupsServer = {
  getGroupsState: serverFunction('getGroupsState', contract.getGroupsState),
  getGroupChatsUpdates: serverFunction('getGroupChatsUpdates', contract.getGroupChatsUpdates),
  getGroupMessages: serverFunction('getGroupMessages', contract.getGroupMessages),
  createGroup: forPeople(serverFunction('createGroup', contract.createGroup)),
  updateGroup: serverFunction('updateGroup', contract.updateGroup),
  groupChatOp: serverFunction('groupChatOp', contract.groupChatOp),
  groupUserOp: forPeople(serverFunction('groupUserOp', contract.groupUserOp)),
};

export type GroupsServer = typeof groupsServer;
