import { useIsFocused } from '@react-navigation/native';
import type { StackScreenProps } from '@react-navigation/stack';
import { useCallback, useEffect, useRef, useState } from 'react';
import { AppState, StyleSheet, View } from 'react-native';
import { onAppStateChange } from '../../core/useAppState';
import { ConversationFooterScrim } from '../../messaging/composer/ConversationFooterScrim';
import { HeaderScrim } from '../../messaging/composer/HeaderScrim';
import type { SendMessageInputHandle } from '../../messaging/composer/SendMessageInput';
import { DRAFT_GROUP_ID_PREFIX } from '../../messaging/groups/createGroupsClient';
import {
  useGroupById,
  useGroupsClient,
  useOptionalGroupsClient,
} from '../../messaging/groups/GroupsProvider';
import { isGroupMember } from '../../messaging/groups/groupReadState';
import { useGroupMessages } from '../../messaging/groups/useGroupMessages';
import { dismissKeyboard } from '../../native/keyboard';
import { notificationModule } from '../../native/notificationModule';
import { closePage } from '../../navigation/closePage';
import type { ConversationStackParamList } from '../../navigation/routes';
import { useIsLookedAt } from '../../navigation/useIsLookedAt';
import { useUserId } from '../../session/SignedIn';
import { AfterFirstFrame } from '../../ui/AfterFirstFrame';
import { colors } from '../../ui/colors';
import { KeyboardOffset } from '../../ui/KeyboardOffset';
import { openSheet } from '../../ui/sheets/openSheets';
import { useBackButtonListener } from '../../ui/useBackButtonListener';
import { groupDetailsSheet } from '../details/groupDetailsSheet';
import { clearDraftGroup, getDraftGroup, putBackFirstText } from '../draftGroup';
import { GroupMessages, type GroupMessagesHandle } from './GroupMessages';
import { GroupReplyBar } from './GroupReplyBar';
import { useBlockedMemberWarning } from './useBlockedMemberWarning';
import { useDraftMembers } from './useDraftMembers';
import { useGroupSender } from './useGroupSender';
import { useShownGroup } from './useShownGroup';

type Props = StackScreenProps<ConversationStackParamList, 'GroupConversation'>;

/** The chat of a group, also of one that its first text will make. */
export function GroupConversation(props: Props) {
  const { chatKey } = useShownGroup(props.route.params);
  // A push can lead the page on to another group.
  return useOptionalGroupsClient() && <Chat key={chatKey} {...props} />;
}

function Chat({ route, navigation }: Props) {
  const { groupId, mode, draft, chatKey } = useShownGroup(route.params);
  const uid = useUserId();
  const client = useGroupsClient();
  const group = useGroupById(groupId);
  const window = useGroupMessages(groupId);
  const isFocused = useIsFocused();
  const isLookedAt = useIsLookedAt();
  const [composerHeight, setComposerHeight] = useState(0);
  const composer = useRef<SendMessageInputHandle>(null);
  const messages = useRef<GroupMessagesHandle>(null);
  const sendText = useGroupSender(groupId, navigation);
  const send = (text: string) => {
    messages.current?.scrollToNewest();
    sendText(text);
  };

  useReadMark(groupId, window.messages, isLookedAt && mode === 'ready');
  useQuietNotifications(mode === 'ready' && isFocused ? groupId : undefined);
  useBlockedMemberWarning(group, isFocused);
  useLockWhile(mode === 'creating' && isFocused, navigation);
  const close = useCallback(() => closePage(navigation, route.key), [navigation, route.key]);
  useDraftMembers(draft, close);
  useDropOnLeaving(mode === 'draft', close, navigation);
  useSafeFirstText(mode === 'draft', uid);

  const isGone = mode === 'ready' && group === undefined;
  useEffect(() => {
    if (!isGone) return;
    const madeGroupId = client.getMadeGroupId(groupId);
    if (madeGroupId) navigation.replaceParams({ groupId: madeGroupId });
    else if (isFocused) navigation.popTo('ConversationList');
  }, [isGone, isFocused, navigation, client, groupId]);
  useEffect(() => () => clearDraftGroup(chatKey, uid), [chatKey, uid]);

  const isMember = isGroupMember(group, uid);
  // The news of who was added may be ahead of the group.
  const opensDetails = isMember && 'openGallery' in route.params && route.params.openGallery === true;
  useEffect(() => {
    if (!opensDetails) return;
    navigation.replaceParams({ groupId });
    dismissKeyboard();
    openSheet(groupDetailsSheet, { groupId });
  }, [opensDetails, groupId, navigation]);

  // Once the page has come to rest: the keyboard would make it stumble.
  const isDraft = draft !== null;
  useEffect(() => {
    if (!isDraft) return;
    return navigation.addListener('transitionEnd', ({ data }) => {
      // Who is quick is already giving the group a name.
      if (!data.closing && !getDraftGroup()?.isEditingName) composer.current?.handleFocusInput();
    });
  }, [isDraft, navigation]);

  const isBeingMade = mode === 'ready' && groupId.startsWith(DRAFT_GROUP_ID_PREFIX);
  const isClosed = mode === 'creating' || draft?.isEditingName || (mode === 'ready' && !isMember);
  return (
    <View style={styles.screen}>
      <AfterFirstFrame>
        <GroupMessages ref={messages} groupId={groupId} {...window} bottomInset={composerHeight} />
      </AfterFirstFrame>
      <HeaderScrim />
      <View onLayout={({ nativeEvent }) => setComposerHeight(Math.round(nativeEvent.layout.height))}>
        <ConversationFooterScrim />
        <GroupReplyBar
          ref={composer}
          groupId={isBeingMade ? undefined : groupId}
          onSend={send}
          disabled={isClosed ?? false}
        />
      </View>
      <KeyboardOffset />
    </View>
  );
}

/** Tells the server what is read, for as long as somebody looks at it. */
function useReadMark(groupId: string, messages: readonly unknown[], isLookedAt: boolean) {
  const client = useGroupsClient();
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of the chat is read as it comes.
  useEffect(() => {
    // What isn't kept is marked again with the next change.
    if (isLookedAt) client.markAsRead(groupId).catch(() => {});
  }, [client, groupId, messages, isLookedAt]);
}

/** What is on the screen must not also ring. */
function useQuietNotifications(groupId: string | undefined) {
  useEffect(() => {
    if (!groupId) return;
    notificationModule.suppressGroupNotifications(groupId);
    notificationModule.dismissGroupNotification(groupId);
    return () => notificationModule.unsuppressGroupNotifications();
  }, [groupId]);
}

/** Nobody leaves while a group is being made: its page would be gone when it is there. */
function useLockWhile(isLocked: boolean, navigation: Props['navigation']) {
  useEffect(() => navigation.setOptions({ gestureEnabled: !isLocked }), [isLocked, navigation]);
  useBackButtonListener(
    useCallback(() => true, []),
    !isLocked,
  );
}

/** A new group without a first text doesn't wait beneath the page or behind the tab that comes next. */
function useDropOnLeaving(isDraft: boolean, close: () => void, navigation: Props['navigation']) {
  useEffect(
    () => (isDraft ? navigation.addListener('blur', close) : undefined),
    [isDraft, close, navigation],
  );
}

/** The system may end an app in the background, and with it what is only in the input. */
function useSafeFirstText(isDraft: boolean, uid: string) {
  useEffect(() => {
    if (!isDraft) return;
    return onAppStateChange(() => {
      if (AppState.currentState !== 'active') putBackFirstText(uid);
    });
  }, [isDraft, uid]);
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.BACKGROUND } });
