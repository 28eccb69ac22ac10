/*
 * Notes down what the app asks of the phone's notifications instead of carrying it out. Each
 * operation passes its own name and then its arguments, in the order received, to
 * `notePhoneAction`, so a changed name or order here also changes what is noted.
 */
import { notePhoneAction } from './browser/phoneActions';

/** The phone's own notifications: while a chat is open, its messages must not also ring. */
export const notificationModule = {
  showUploadFailureNotification: (md5: string, title: string, text: string) =>
    notePhoneAction('showUploadFailureNotification', md5, title, text),
  suppressConversationNotifications: (conversationId: string) =>
    notePhoneAction('suppressConversationNotifications', conversationId),
  unsuppressConversationNotifications: () => notePhoneAction('unsuppressConversationNotifications'),
  suppressGroupNotifications: (groupId: string) => notePhoneAction('suppressGroupNotifications', groupId),
  unsuppressGroupNotifications: () => notePhoneAction('unsuppressGroupNotifications'),
  dismissGroupNotification: (groupId: string) => notePhoneAction('dismissGroupNotification', groupId),
};
