/*
 * Passes notification requests on to the phone app's native module. The module is looked up once,
 * when this code loads, and the calls share that result.
 */
import { ownModule } from './ownModule';

interface NotificationModule {
  showUploadFailureNotification(md5: string, title: string, text: string): void;
  suppressConversationNotifications(conversationId: string): void;
  unsuppressConversationNotifications(): void;
  suppressGroupNotifications(groupId: string): void;
  unsuppressGroupNotifications(): void;
  dismissGroupNotification(groupId: string): void;
}

const module = ownModule<NotificationModule>('NotificationModule');

/** The phone's own notifications: while a chat is open, its messages must not also ring. */
export const notificationModule: NotificationModule = {
  // Both the module and the single operation may be absent from a build. The call then does
  // nothing and returns undefined, so callers need no check of their own.
  showUploadFailureNotification: (md5, title, text) =>
    module?.showUploadFailureNotification?.(md5, title, text),
  suppressConversationNotifications: (id) => module?.suppressConversationNotifications?.(id),
  unsuppressConversationNotifications: () => module?.unsuppressConversationNotifications?.(),
  suppressGroupNotifications: (id) => module?.suppressGroupNotifications?.(id),
  unsuppressGroupNotifications: () => module?.unsuppressGroupNotifications?.(),
  dismissGroupNotification: (id) => module?.dismissGroupNotification?.(id),
};
