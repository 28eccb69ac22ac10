/*
 * Draws a group's chat as an inverted list, newest message at the bottom, and fetches older pages
 * as the reader nears the top. Messages become rows, and presses on a cell go to the menu, the
 * reactions sheet or the zoomed moment. The zoom reports back once its picture is painted, and
 * only then does the cell with the same message id go blank.
 */
import { memo, type Ref, useCallback, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { logger } from '../../core/logger';
import { useGroupById, useGroupsClient } from '../../messaging/groups/GroupsProvider';
import type { GroupMessage } from '../../messaging/groups/group';
import { isGroupMember } from '../../messaging/groups/groupReadState';
import { dismissKeyboard } from '../../native/keyboard';
import { useAuthState } from '../../session/AuthProvider';
import { logViewedMoment } from '../../telemetry/events/moments';
import { openSheet } from '../../ui/sheets/openSheets';
import { HEADER_HEIGHT } from '../../ui/useDimensions';
import { GroupMessageCell, type GroupMessageCellProps } from './GroupMessageCell';
import { GroupMessageMenu, type GroupMessageMenuHandle } from './GroupMessageMenu';
import { groupReactionsSheet } from './groupReactionsSheet';
import { type GroupRow, listGroupRows } from './listGroupRows';
import { MomentZoom } from './MomentZoom';
import type { PressedMoment } from './pressedMoment';
import { useNamedUsers } from './useNamedUsers';

const PAGE_SIZE = 20;

export interface GroupMessagesHandle {
  scrollToNewest: () => void;
}

interface Props {
  ref: Ref<GroupMessagesHandle>;
  groupId: string;
  messages: readonly GroupMessage[];
  reachedBeginning: boolean;
  /** Covered by what floats over the newest messages. */
  bottomInset: number;
}

/** All that was said in a group, from the bottom up. */
export const GroupMessages = memo(function GroupMessages({
  ref,
  groupId,
  messages,
  reachedBeginning,
  bottomInset,
}: Props) {
  const client = useGroupsClient();
  const { authUserId } = useAuthState();
  const isMember = isGroupMember(useGroupById(groupId), authUserId);
  const users = useNamedUsers(groupId, messages);
  // Worked out again only when the array itself is replaced, so a changed message has to arrive in
  // a new array to be seen.
  const rows = useMemo(() => listGroupRows(messages), [messages]);

  const list = useRef<FlatList<GroupRow>>(null);
  // The list is looked up when the handle is called, so a call before it has mounted does nothing.
  // As the list is inverted, offset 0 is the newest message.
  useImperativeHandle(ref, () => ({
    scrollToNewest: () => list.current?.scrollToOffset({ offset: 0, animated: false }),
  }));

  // A ref and not state: a second onEndReached can come before any render, and it has to find the
  // flag already set.
  const isLoadingOlder = useRef(false);
  const loadOlder = async () => {
    if (reachedBeginning || isLoadingOlder.current || messages.length === 0) return;
    isLoadingOlder.current = true;
    // The catch stands before the reset, so a rejected page is logged and the flag still falls
    // back to false; otherwise one failure would end all further paging.
    await client.paginateGroupMessages(groupId, PAGE_SIZE).catch(logger.warn);
    isLoadingOlder.current = false;
  };

  const menu = useRef<GroupMessageMenuHandle>(null);
  const { zoom, zoomedId, openMoment } = useMomentZoom();
  // One object for as long as openMoment stays the same, so the cells get the same handlers at
  // each render. The menu is read from its ref at the time of the press, which is why it is no
  // dependency.
  const presses = useMemo(
    (): Pick<
      GroupMessageCellProps,
      'onLongPress' | 'onDoubleTap' | 'onReactionBadgePress' | 'onMomentPress'
    > => ({
      onLongPress: (message, layout) => menu.current?.open(message, layout),
      onDoubleTap: (message) => menu.current?.toggleHeart(message),
      onReactionBadgePress(message) {
        dismissKeyboard();
        openSheet(groupReactionsSheet, { message });
      },
      onMomentPress: openMoment,
    }),
    [openMoment],
  );

  return (
    <>
      <FlatList
        ref={list}
        inverted
        data={rows}
        // Only the user's own token is sure to be like no other.
        keyExtractor={({ message }) => (message.senderId === authUserId && message.clientToken) || message.id}
        renderItem={({ item }) => (
          <GroupMessageCell
            {...item}
            {...presses}
            users={users}
            isMember={isMember}
            isMomentHidden={item.message.id === zoomedId}
          />
        )}
        initialNumToRender={PAGE_SIZE}
        windowSize={5}
        onEndReached={loadOlder}
        onEndReachedThreshold={2}
        // Who reads further up stays there when something new arrives.
        maintainVisibleContentPosition={{ minIndexForVisible: 0, autoscrollToTopThreshold: 20 }}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        overScrollMode="never"
        ItemSeparatorComponent={Gap}
        style={{ marginBottom: -bottomInset }}
        contentContainerStyle={{ paddingTop: bottomInset + 12, paddingBottom: HEADER_HEIGHT }}
      />
      <GroupMessageMenu ref={menu} messages={messages} />
      {zoom}
    </>
  );
});

/** Shows a moment large. Its place in the chat is empty from the moment on that the large one can be seen. */
function useMomentZoom() {
  const [pressed, setPressed] = useState<PressedMoment>();
  // Kept apart from the pressed moment, because between the press and the painted picture the cell
  // must stay visible, or the chat would show a hole.
  const [isPainted, setPainted] = useState(false);
  const progress = useSharedValue(0);

  const openMoment = useCallback((moment: PressedMoment) => {
    dismissKeyboard();
    // Reset with each opening; left true from the last one, it would blank the new cell before its
    // large picture is there.
    setPainted(false);
    setPressed(moment);
    const { canonicalUid, groupConversationOnly } = moment.moment;
    logViewedMoment({
      source: 'conversation',
      origin: groupConversationOnly ? 'group_conversation_only' : 'group_history',
      moment: canonicalUid,
      group: moment.message.groupId,
    });
  }, []);

  const zoom = pressed && (
    <MomentZoom
      pressed={pressed}
      progress={progress}
      onPainted={() => setPainted(true)}
      onClose={() => setPressed(undefined)}
    />
  );
  // The id is given out only while a moment is both pressed and painted. Closing clears the
  // pressed one, and the cell shows its photo again in the same render.
  return { zoom, zoomedId: pressed && isPainted ? pressed.message.id : undefined, openMoment };
}

/**
 * Defined outside the component, so that its type stays the same and the list does not mount every
 * separator anew at each render.
 */
const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({ gap: { height: 1 } });
