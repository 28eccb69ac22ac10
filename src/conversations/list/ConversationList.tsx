import type { StackScreenProps } from '@react-navigation/stack';
import { useCallback, useEffect, useMemo, useRef } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';
import { FriendsContext } from '../../friends/FriendsProvider';
import { useConversations } from '../../messaging/chats/ConversationsProvider';
import {
  useGroups,
  useIsGroupCreationEnabled,
  useIsGroupsEnabled,
} from '../../messaging/groups/GroupsProvider';
import { NAV_BAR_RESERVED_HEIGHT } from '../../navigation/navBarMetrics';
import type { ConversationStackParamList } from '../../navigation/routes';
import { useAuthState } from '../../session/AuthProvider';
import { logOpenedConversations } from '../../telemetry/events/conversations';
import { BottomInsetPlaceholder } from '../../ui/BottomInsetPlaceholder';
import { CellBoundary } from '../../ui/CellBoundary';
import { HEADER_HEIGHT } from '../../ui/useDimensions';
import { EmptyList } from './EmptyList';
import { FriendConversationCell } from './FriendConversationCell';
import { GroupConversationCell } from './GroupConversationCell';
import { type ConversationListItem, listConversationItems } from './listConversationItems';

type Props = StackScreenProps<ConversationStackParamList, 'ConversationList'>;

/** All chats of the signed-in user, and the friends whom they could write to. */
export function ConversationList({ route, navigation }: Props) {
  const items = useConversationItems();
  const { authUserId } = useAuthState();
  const canBegin = useIsGroupCreationEnabled();

  const list = useRef<FlatList<ConversationListItem>>(null);
  const resetToBase = route.params?.resetToBase;
  useEffect(() => {
    if (!resetToBase) return;
    list.current?.scrollToOffset({ offset: 0 });
    navigation.setParams({ resetToBase: undefined });
  }, [resetToBase, navigation]);

  const renderItem = useCallback(
    ({ item }: { item: ConversationListItem }) => {
      const opened = { empty: item.type === 'friend', fromNotification: false };
      switch (item.type) {
        case 'group':
          return (
            <GroupConversationCell
              group={item.group}
              onPress={() => {
                const { id } = item.group;
                navigation.navigate('GroupConversation', { groupId: id });
                logOpenedConversations({ ...opened, type: 'group', group: id });
              }}
            />
          );
        case 'conversation':
          return (
            <FriendConversationCell
              friendUid={item.conversation.members.find((member) => member !== authUserId)}
              conversation={item.conversation}
              onPress={() => {
                navigation.navigate('Conversation', { uid: item.conversation.uid });
                logOpenedConversations({ ...opened, type: 'friend' });
              }}
            />
          );
        case 'friend':
          return (
            <FriendConversationCell
              friendUid={item.friendUid}
              onPress={() => {
                const screen = canBegin ? 'DraftConversation' : 'ConversationEmptyState';
                navigation.navigate(screen, { userUid: item.friendUid });
                logOpenedConversations({ ...opened, type: 'friend' });
              }}
            />
          );
      }
    },
    [navigation, authUserId, canBegin],
  );

  if (items.length === 0) return <EmptyList />;
  return (
    <FlatList
      ref={list}
      data={items}
      keyExtractor={({ key }) => key}
      renderItem={(row) => (
        <CellBoundary name="ConversationList" content={row.item}>
          {renderItem(row)}
        </CellBoundary>
      )}
      CellRendererComponent={GlidingCell}
      ListFooterComponent={BottomInsetPlaceholder}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      contentContainerStyle={styles.content}
    />
  );
}

function useConversationItems() {
  const conversations = useConversations((state) => state.conversations);
  const friends = FriendsContext.useContextSelector((value) => value?.friendsMinusHidden);
  const isGroupsEnabled = useIsGroupsEnabled();
  const groups = useGroups();
  return useMemo(
    () =>
      listConversationItems({
        conversations,
        groups: isGroupsEnabled ? groups : [],
        friendUids: Object.keys(friends ?? {}),
      }),
    [conversations, friends, isGroupsEnabled, groups],
  );
}

/** Rows glide to their new places when another chat comes first. */
const GlidingCell = (cell: object) => <Animated.View {...cell} layout={LinearTransition.duration(250)} />;

const styles = StyleSheet.create({
  content: { paddingTop: HEADER_HEIGHT, paddingBottom: NAV_BAR_RESERVED_HEIGHT },
});
