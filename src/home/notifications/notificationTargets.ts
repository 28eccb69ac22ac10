import type { NavigatorScreenParams } from '@react-navigation/native';
import type {
  ConversationStackParamList,
  HomeTabsParamList,
  QuorvaleStackParamList,
} from '../../navigation/routes';
import type { GroupNotification, QuorvaleNotification } from './notificationAction';

/** Opens a chat above the list of chats, and goes back to it where it is open already. */
const aboveList = { initial: false, pop: true };

export const getConversationTarget = (
  uid: string,
  draft: ConversationStackParamList['DraftConversation'] | undefined,
): NavigatorScreenParams<HomeTabsParamList> => ({
  screen: 'ConversationStack',
  params: draft
    ? { screen: 'DraftConversation', params: draft, ...aboveList }
    : { screen: 'Conversation', params: { uid }, ...aboveList },
});

interface GroupsState {
  /** Whether this phone holds the group. */
  isKnown: boolean;
  isGroupsUIAvailable: boolean;
}

export function getGroupTarget(
  { type, groupId }: GroupNotification,
  { isKnown, isGroupsUIAvailable }: GroupsState,
): NavigatorScreenParams<HomeTabsParamList> | null {
  if (isKnown) {
    const params = { groupId, openGallery: type === 'group-user-added' };
    return { screen: 'ConversationStack', params: { screen: 'GroupConversation', params, ...aboveList } };
  }
  if (!isGroupsUIAvailable) return null;
  return { screen: 'ConversationStack', params: { screen: 'ConversationList', pop: true } };
}

/** Goes back to a page that is open already, so that several notifications don't pile up pages. */
const again = { pop: true };

export function getQuorvaleTarget(
  action: QuorvaleNotification,
): NavigatorScreenParams<QuorvaleStackParamList> | null {
  const { postItemUid, postUid } = action;
  const reaction = postItemUid && postUid ? { postItemUid, postUid } : undefined;
  const uid = 'commentUid' in action ? action.commentUid : undefined;
  const comment = reaction && uid ? { uid, ...reaction } : undefined;
  switch (action.type) {
    case 'quorvale-prompt':
      return { screen: 'Feed', params: { source: 'push_notification' }, ...again };
    case 'quorvale-post':
      return { screen: 'Feed', ...again };
    case 'quorvale-comment':
      return { screen: 'ProfilePost', params: comment && { comment }, ...again };
    case 'quorvale-reaction':
      return { screen: 'ProfilePost', params: reaction && { reaction }, ...again };
    case 'quorvale-comment-like':
      return comment ? { screen: 'Feed', params: { source: 'comment', comment }, ...again } : null;
  }
}
