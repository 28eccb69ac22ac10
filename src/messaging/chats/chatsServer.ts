import { serverFunction } from '../../core/serverFunction';
import * as contract from './contract';

/** What the chats of two people ask of the server. */
export const chatsServer = {
  sendChatMessageV2: serverFunction('sendChatMessageV2', contract.sendChatMessageV2),
  markAsRead: serverFunction('markAsRead', contract.markAsRead),
  sendChatMessageReaction: serverFunction('sendChatMessageReaction', contract.sendChatMessageReaction),
  removeChatMessageReaction: serverFunction('removeChatMessageReaction', contract.removeChatMessageReaction),
  deleteChatMessage: serverFunction('deleteChatMessage', contract.deleteChatMessage),
  reportMessage: serverFunction('reportMessage', contract.reportMessage),
};
