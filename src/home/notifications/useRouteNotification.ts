/*
 * Turns a parsed notification action into navigation. The returned function picks a path by the
 * action's type: most go to the home tabs at once, while the rewind and quorvale paths may first
 * wait for remote config. Sheets and overlays are closed before a target opens. Wherever time can
 * pass before the screen moves, isWanted is asked again, so that a late answer doesn't pull people
 * away from what they are doing now.
 */
import { useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import type { RefObject } from 'react';
import { delay } from '../../core/async';
import { logger } from '../../core/logger';
import { fetchRemoteConfigPromise, initRemoteConfigDefaultsPromise } from '../../core/remoteConfig/service';
import { androidQuorvaleEnabled } from '../../core/remoteConfig/values';
import type { HistoryStackHandle } from '../../history/HistoryStack';
import { getActiveRewindEvent } from '../../journal/getActiveRewindEvent';
import { useChatsClient } from '../../messaging/chats/ConversationsProvider';
import { useIsGroupsUIAvailable, useOptionalGroupsClient } from '../../messaging/groups/GroupsProvider';
import { useHistorySelector } from '../../moments/store/HistoryProvider';
import { findRoute } from '../../navigation/findRoute';
import type { ConversationStackParamList, HomeStackParamList } from '../../navigation/routes';
import { quorvalePostsKeyPrefix } from '../../quorvale/quorvalePosts';
import { useAuthState } from '../../session/AuthProvider';
import { logOpenedConversations } from '../../telemetry/events/conversations';
import { logTappedTimeTravelEntry } from '../../telemetry/events/journal';
import { closeOverlays } from '../../ui/closeOverlays';
import { closeAllSheets } from '../../ui/sheets/openSheets';
import { presentFriendsSheet } from '../later/sheets';
import type { GroupNotification, NotificationAction, QuorvaleNotification } from './notificationAction';
import { getConversationTarget, getGroupTarget, getQuorvaleTarget } from './notificationTargets';

/**
 * Limits the whole routing in useNotificationRouting, and here also the wait for remote config and
 * the wait for a new group.
 */
export const MAX_ROUTING_MS = 10_000;

/**
 * Leads to what a notification is about, also when the phone hears of that only a moment later. `isWanted` tells
 * whether people still wait for it: they have pressed nothing since, opened no other one and not signed out.
 */
export function useRouteNotification(historyStack: RefObject<HistoryStackHandle | null>) {
  const navigation = useNavigation();
  const queryClient = useQueryClient();
  const { authUserId } = useAuthState();
  const chatsClient = useChatsClient();
  const groupsClient = useOptionalGroupsClient();
  const isGroupsUIAvailable = useIsGroupsUIAvailable();

  const clearCatchUp = useHistorySelector((history) => history.clearCatchUp);

  // Has to run before the friends sheet is presented, not after, since it closes all sheets.
  const clearTheWay = () => {
    closeAllSheets();
    closeOverlays();
  };

  const returnToTabs = (target: HomeStackParamList['HomeTabs']) => {
    clearTheWay();
    // The cards with the new photos lie above the tabs.
    clearCatchUp();
    // With pop, navigation goes back to the tabs already in the stack instead of putting a second
    // copy on top.
    navigation.navigate('HomeTabs', target, { pop: true });
  };

  // Home comes to the front even without a moment id or a mounted history; only the scrolling is
  // left out then. The history gets isWanted along with the id.
  const openMoment = (momentId: string | undefined, isWanted: () => boolean) => {
    returnToTabs({ screen: 'Home' });
    if (!historyStack.current) logger.warn(`The history isn't there to show the moment ${momentId}`);
    else if (momentId) historyStack.current.scrollToMoment(momentId, isWanted);
  };

  /** The page on which the user has begun this chat, if it is still open. It shows the chat by now. */
  const findDraft = (conversationId: string) => {
    type Draft = ConversationStackParamList['DraftConversation'];
    const draft = findRoute(navigation.getState(), 'DraftConversation')?.params as Draft | undefined;
    // A conversation the store doesn't hold gives no members, and so no draft.
    const { members } = chatsClient.getState().conversations[conversationId] ?? {};
    return draft && members?.includes(draft.userUid) ? draft : undefined;
  };

  // For a group the phone already holds, one call of open is enough. For a new one, open runs with
  // isKnown false first, then once more when the store has the group.
  const openGroup = (action: GroupNotification, isWanted: () => boolean) => {
    const isKnown = () => groupsClient?.getState().groups.some(({ id }) => id === action.groupId) ?? false;
    const open = () => {
      const target = getGroupTarget(action, { isKnown: isKnown(), isGroupsUIAvailable });
      if (target) returnToTabs(target);
      return target !== null;
    };
    // Without a target nothing was opened, so nothing is logged or waited for.
    if (!open()) return;
    logOpenedConversations({ empty: false, fromNotification: true, type: 'group', group: action.groupId });
    if (!groupsClient || isKnown()) return;
    // Nobody waits for a new group at the splash screen: the list of chats is open until the phone holds it.
    const stop = groupsClient.subscribe(() => {
      // Other changes in the store end up here too; they leave the subscription in place.
      if (!isKnown()) return;
      // Unsubscribing comes before opening, so that a further change can't open the group a second
      // time.
      stop();
      // The back key, which is no press, has led from the list to this tab.
      if (isWanted() && !navigation.isFocused()) open();
    });
    // A group that arrives after these ten seconds no longer moves the screen.
    setTimeout(stop, MAX_ROUTING_MS);
  };

  // Up to ten seconds may pass in the wait, so isWanted is asked after it, and the tap is logged
  // only if the rewind really opens.
  const openRewind = async (isWanted: () => boolean) => {
    const event = await lookAgainOnceFetched(getActiveRewindEvent);
    if (!event || !isWanted()) return;
    const location = 'notification';
    logTappedTimeTravelEntry({ location, campaign: event.playbackConfig.campaign ?? null });
    clearTheWay();
    navigation.navigate('MonthlyRewind', { location });
  };

  const openQuorvale = async (action: QuorvaleNotification, isWanted: () => boolean) => {
    if (!authUserId || !(await lookAgainOnceFetched(() => androidQuorvaleEnabled(authUserId)))) return;
    // Comes before the isWanted check: the posts are marked stale even if people have moved on and
    // the screen doesn't open. Nothing waits for the refetch.
    queryClient.invalidateQueries({ queryKey: quorvalePostsKeyPrefix() });
    const target = getQuorvaleTarget(action);
    if (!target || !isWanted()) return;
    clearTheWay();
    navigation.navigate('QuorvaleStack', target);
  };

  // The promise settles when the routing is done, and useNotificationRouting then hides the splash
  // screen. The wait for a new group isn't part of it.
  return async (action: NotificationAction, isWanted: () => boolean): Promise<void> => {
    switch (action.type) {
      case 'unknown':
        return;
      case 'friend-request':
        clearTheWay();
        return presentFriendsSheet();
      case 'moment':
      case 'moment-reaction':
        return openMoment(action.momentId, isWanted);
      case 'upload-failure':
        returnToTabs({ screen: 'Home' });
        // Without an md5 the visit ends at the top level of the Home tab.
        if (action.md5) historyStack.current?.scrollToFailedUpload(action.md5, isWanted);
        return;
      case 'chat-message':
        // Returns before anything is closed, so the current screen stays as it is.
        if (!action.conversationId) return;
        returnToTabs(getConversationTarget(action.conversationId, findDraft(action.conversationId)));
        logOpenedConversations({ empty: false, fromNotification: true, type: 'friend' });
        return;
      case 'monthly-rewind':
        return openRewind(isWanted);
      case 'group-moment':
      case 'group-chat-message':
      case 'group-chat-reaction':
      case 'group-user-added':
      case 'group-user-removed':
        return openGroup(action, isWanted);
      // By now the type is narrowed to the quorvale notifications; a new kind of action without
      // its own case would fail to compile here.
      default:
        return openQuorvale(action, isWanted);
    }
  };
}

/** A first "no" may be older than the server's answer. */
async function lookAgainOnceFetched<Found>(look: () => Found): Promise<Found> {
  // The defaults have to be in place before the first look. A truthy result returns at once. If a
  // flag still reads false and the fetch ends after two seconds, the second look sees the new
  // value; if the fetch takes longer than ten seconds, the second look makes do with what is
  // there.
  await initRemoteConfigDefaultsPromise;
  return look() || Promise.race([fetchRemoteConfigPromise, delay(MAX_ROUTING_MS)]).then(look);
}
