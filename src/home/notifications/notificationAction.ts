import type { PushMessage } from '../../native/messaging';

interface QuorvaleIds {
  postItemUid?: string;
  postUid?: string;
  thumbnailUrl?: string;
  userUid?: string;
}

export type GroupNotification = {
  type:
    | 'group-moment'
    | 'group-chat-message'
    | 'group-chat-reaction'
    | 'group-user-added'
    | 'group-user-removed';
  groupId: string;
};

export type QuorvaleNotification =
  | ({ type: 'quorvale-prompt' | 'quorvale-post' | 'quorvale-reaction'; reactionUid?: string } & QuorvaleIds)
  | ({ type: 'quorvale-comment' | 'quorvale-comment-like'; commentUid?: string } & QuorvaleIds);

/** What somebody who opened a notification wants to see. */
export type NotificationAction =
  | { type: 'friend-request' | 'monthly-rewind' | 'unknown' }
  | { type: 'moment'; momentId: string }
  | { type: 'moment-reaction'; momentId?: string }
  | { type: 'chat-message'; conversationId?: string }
  | { type: 'upload-failure'; md5?: string }
  | GroupNotification
  | QuorvaleNotification;

export const isGroupNotification = (action: NotificationAction): action is GroupNotification =>
  'groupId' in action;

/** Anybody can send a link, and a push may be newer than this version: only texts count. */
export function getRemoteMessageStringValue({ data }: PushMessage, key: string): string | undefined {
  const value = data?.[key];
  return typeof value === 'string' ? value : undefined;
}

export function parseNotificationAction(message: PushMessage): NotificationAction {
  /** An id becomes part of a document's path and a key of records, and mustn't lead to anything else there. */
  const id = (key: string) => {
    const value = getRemoteMessageStringValue(message, key);
    return value && /^[^/.][^/]*$/.test(value) && !(value in Object.prototype) ? value : undefined;
  };
  const quorvaleIds = () => ({
    postItemUid: id('post_item_uid'),
    postUid: id('post_uid'),
    thumbnailUrl: getRemoteMessageStringValue(message, 'thumbnail_url'),
    userUid: id('user_uid'),
  });

  const type = getRemoteMessageStringValue(message, 'type');
  switch (type) {
    case 'friend-request':
    case 'monthly-rewind':
      return { type };
    case 'moment': {
      const groupId = id('groupId');
      if (groupId) return { type: 'group-moment', groupId };
      const momentId = id('moment');
      return momentId ? { type, momentId } : { type: 'unknown' };
    }
    case 'moment-reaction':
      return { type, momentId: id('moment') };
    case 'chat-message':
      return { type, conversationId: id('conversationId') };
    case 'upload-failure':
      return { type, md5: id('md5') };
    case 'group-chat-message':
    case 'group-chat-reaction':
    case 'group-user-added':
    case 'group-user-removed': {
      const groupId = id('groupId');
      return groupId ? { type, groupId } : { type: 'unknown' };
    }
    case 'quorvale-prompt':
    case 'quorvale-post':
    case 'quorvale-reaction':
      return { type, reactionUid: id('reaction_uid'), ...quorvaleIds() };
    case 'quorvale-comment':
    case 'quorvale-comment-like':
      return { type, commentUid: id('comment_uid'), ...quorvaleIds() };
    default:
      return { type: 'unknown' };
  }
}
