/*
 * Lets the user pick friends and turns the picks into one button, which opens a chat with one
 * friend, an existing group of exactly the kind the matcher finds, or a draft of a new group.
 * Picks are kept as uids in the order of pressing; getCta derives title and result from them on
 * render, and useOpenResult carries the result out on press. That last step checks the size limit,
 * closes the sheet, prepares a draft where one is needed and then navigates.
 */
import { useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useFriends, useFriendsGetter } from '../../friends/FriendsProvider';
import { t } from '../../i18n/t';
import { useChatsClient } from '../../messaging/chats/ConversationsProvider';
import { findConversationWith } from '../../messaging/chats/conversation';
import { findExistingGroupMatch } from '../../messaging/groups/findExistingGroupMatch';
import { useGroups } from '../../messaging/groups/GroupsProvider';
import { useRankedFriends } from '../../moments/feed/useRankedFriends';
import type { ConversationStackParamList } from '../../navigation/routes';
import { useAuthState } from '../../session/AuthProvider';
import { useUserId } from '../../session/SignedIn';
import { logOpenedConversations } from '../../telemetry/events/conversations';
import { BrivetButtonV2, BrivetButtonV2Text } from '../../ui/buttons/BrivetButtonV2';
import { useDialog } from '../../ui/dialog/Dialog';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { closeSheet, defineSheet } from '../../ui/sheets/openSheets';
import { startDraftGroup } from '../draftGroup';
import { groupsUserLimit } from '../remoteValues';
import { FriendGrid } from './FriendGrid';
import { getCta, type PickerCta, type PickerResult } from './getCta';

/** Starts a chat with one friend or several, or finds the one that there is. */
function CreateConversationPicker() {
  const { authUserId } = useAuthState();
  // Looked up by uid for the button's title, while the ranked list below gives the grid its faces.
  const { friends } = useFriends();
  const groups = useGroups();
  const candidates = useRankedFriends();
  // Raw picks, which may still hold somebody who has dropped out of the candidates. Grid and
  // button work from the filtered list below, and a friend who returns while the sheet is open is
  // picked again.
  const [selectedUids, setSelection] = useState<readonly string[]>([]);
  // Whoever is no friend any more can't be taken out by hand.
  const selection = selectedUids.filter((selected) => candidates.some(({ uid }) => uid === selected));
  const openResult = useOpenResult();

  // Works from the previous uids and so needs no dependencies. The callback stays the same across
  // renders, which the memoized faces in the grid rely on.
  const press = useCallback(
    (uid: string) =>
      setSelection((uids) => (uids.includes(uid) ? uids.filter((other) => other !== uid) : [...uids, uid])),
    [],
  );
  // The match is looked up for a selection of any size, but getCta weighs it from two friends on.
  // With nobody picked there is no cta, and the button fades out.
  const cta = getCta(selection, friends, findExistingGroupMatch(selection, groups, authUserId));
  return (
    <FriendGrid
      friends={candidates}
      selectedUids={selection}
      onPressFriend={press}
      emptyText={t('you_need_friends_to_chat')}
      button={
        cta && (
          <Animated.View entering={FadeIn} exiting={FadeOut}>
            <CtaButton cta={cta} onPress={() => openResult(cta.result)} />
          </Animated.View>
        )
      }
    />
  );
}

/**
 * Keyed by the result's type, so a new type of result needs an entry here. A chat with one friend
 * goes without an icon.
 */
const icons = { user: undefined, existingGroup: 'ic_group', newGroup: 'ic_group_add' } as const;

/**
 * The label is keyed by type: going from one friend to a group fades the old label out and the new
 * one in, while a mere change of title within a type swaps the text in place.
 */
function CtaButton({ cta: { title, result }, onPress }: { cta: PickerCta; onPress: () => void }) {
  const icon = icons[result.type];
  return (
    <BrivetButtonV2
      size="large"
      fullWidth
      backgroundColor="gold"
      disableElevation
      disableTextWrapper
      accessibilityLabel={title}
      onPress={onPress}
      style={styles.button}
    >
      <Animated.View key={result.type} entering={FadeIn} exiting={FadeOut} style={styles.label}>
        {icon && <BrivetVectorDrawable resourceName={icon} style={styles.icon} />}
        <BrivetButtonV2Text textColor="dark">{title}</BrivetButtonV2Text>
      </Animated.View>
    </BrivetButtonV2>
  );
}

/** Leads from the picker to the chat that was asked for. */
function useOpenResult() {
  const navigation = useNavigation();
  const uid = useUserId();
  const getFriends = useFriendsGetter();
  const chats = useChatsClient();
  const { openDialog } = useDialog();

  // The generic ties the params to their screen at the call. The nested object is cast to never,
  // so this signature is what checks them.
  const open = <Screen extends keyof ConversationStackParamList>(
    screen: Screen,
    params: ConversationStackParamList[Screen],
  ) =>
    navigation.navigate('HomeTabs', {
      screen: 'ConversationStack',
      // The list stays beneath it.
      params: { screen, params, initial: false, pop: true } as never,
    });

  return (result: PickerResult) => {
    // The user counts too, hence the 1. With a limit of 10, nine friends pass and ten bring up the
    // dialog. The check comes before the sheet closes, so the picks are still there to be thinned
    // out.
    if (result.type === 'newGroup' && result.userUids.length + 1 > groupsUserLimit()) {
      const message = t('group_invite_max_reached');
      return openDialog({ title: t('error'), message, buttons: [{ text: t('ok') }] });
    }
    closeSheet(conversationPickerSheet);
    if (result.type === 'newGroup') {
      // The draft has to exist before the chat opens, as the route says no more than that there is
      // one and carries no uids. The friends are read at the press.
      startDraftGroup(result.userUids, { uid, friends: getFriends().friends });
      open('GroupConversation', { draft: true });
      return;
    }
    if (result.type === 'existingGroup') {
      const { groupId } = result;
      open('GroupConversation', { groupId });
      logOpenedConversations({ empty: false, fromNotification: false, type: 'group', group: groupId });
      return;
    }
    // Looked up at the press, so a conversation that began while the sheet was open is found.
    const conversation = findConversationWith(chats.getState().conversations, result.user.uid);
    // Nothing is logged for a chat that is yet to begin, just as for a new group; the event covers
    // conversations that exist.
    if (!conversation) return open('DraftConversation', { userUid: result.user.uid });
    open('Conversation', { uid: conversation.uid });
    logOpenedConversations({ empty: false, fromNotification: false, type: 'friend' });
  };
}

/**
 * The container's own scrolling is off because the grid brings its own scroll view, and the
 * sheet's content style lets that grid fill the height.
 */
export const conversationPickerSheet = defineSheet(CreateConversationPicker, () => ({
  accessibilityLabel: t('new_group'),
  fullScreen: true,
  disableContainerScroll: true,
  disableNavBarScrim: true,
  enableOverDrag: false,
  // The friends scroll; the sheet moves by its handle.
  enableContentPanningGesture: false,
  enableCloseOnOpenFromWidget: true,
  takesWidgetTap: true,
  contentContainerStyle: styles.sheet,
}));

const styles = StyleSheet.create({
  sheet: { flexGrow: 1, flexBasis: 0 },
  button: { height: 60, borderRadius: 30 },
  label: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 7 },
  icon: { width: 24, height: 24, tintColor: 'black' },
});
