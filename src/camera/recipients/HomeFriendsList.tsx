/*
 * Shows the horizontal row in which the user chooses who gets the photo. The groups' ids travel as
 * one text from the outer component to the memoized row, which joins them with everyone and the
 * friends into one list. The selection itself lives in the capture state: a press is reported to
 * the parent and comes back through the selectors. The row also gives up chosen recipients who
 * have disappeared, scrolls ahead after a press and returns to its start before the next photo.
 */
import { useStore } from 'jotai';
import { memo, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { useFriends } from '../../friends/FriendsProvider';
import { getCellPitch, SelectableFriendCell } from '../../friends/SelectableFriendCell';
import { t } from '../../i18n/t';
import { useGroupsSelector } from '../../messaging/groups/GroupsProvider';
import { isInCompany } from '../../messaging/groups/groupReadState';
import { captureStageAtom, HomeCaptureStage, useIsCapturing } from '../../navigation/captureStage';
import type { User } from '../../people/users';
import { useAuthState } from '../../session/AuthProvider';
import { useCameraThemeProps } from '../../ui/cameraThemes';
import { useDimensions } from '../../ui/useDimensions';
import { useCaptureSelector } from '../capture/captureAtom';
import { GroupPickerCell } from './GroupPickerCell';
import { ALL_FRIENDS } from './recipients';

/**
 * Padding at both ends of the row. `scrollTo` counts it too, as the first cell begins only after
 * it.
 */
const END_SPACE = 46;

type Recipient =
  { kind: 'all'; id: string } | { kind: 'group'; id: string } | { kind: 'friend'; id: string; user: User };

const everyone: Recipient = { kind: 'all', id: ALL_FRIENDS };

interface Props {
  onPressFriend: (id: string) => void;
  onPressGroup: (id: string) => void;
}

/** A row of faces to choose from: everyone, one group, or friends one by one. */
export const HomeFriendsList = memo(function HomeFriendsList(props: Props) {
  return <FriendsRow {...props} groupIds={useGroupIds()} />;
});

interface RowProps extends Props {
  /** As one text. */
  groupIds: string;
}

/**
 * Texts are compared by value, so a change in the groups that leaves their ids and order alone
 * doesn't render the row again. An array made anew would defeat the memo.
 */
const FriendsRow = memo(function FriendsRow({ onPressFriend, onPressGroup, groupIds }: RowProps) {
  const selectedFriends = useCaptureSelector((capture) => capture.selectedFriends);
  const selectedGroupId = useCaptureSelector((capture) => capture.selectedGroupId);
  const recipients = useRecipients(groupIds);
  const { appWidth, isVerticallyShort } = useDimensions();
  const { accent } = useCameraThemeProps();
  const size = isVerticallyShort ? 'small' : 'medium';
  const pitch = getCellPitch(size);

  const isGone = (wanted: string | null) => wanted !== null && !recipients.some(({ id }) => id === wanted);
  const goneGroupId = isGone(selectedGroupId) ? selectedGroupId : null;
  // Finds one at a time. Once that friend is given up, the changed selection renders the row again
  // and the next one is found. This relies on a press of somebody chosen taking them out, as
  // `pressRecipient` does.
  const goneFriendUid = selectedFriends.find(isGone);
  useEffect(() => {
    // Nobody is chosen in their place: the photo was not for everyone.
    if (goneGroupId) onPressGroup(goneGroupId);
    if (goneFriendUid) onPressFriend(goneFriendUid);
  }, [goneGroupId, goneFriendUid, onPressGroup, onPressFriend]);

  const list = useRef<FlatList>(null);
  // Kept in a ref because it changes all through a scroll and nothing drawn depends on it.
  const scrollOffset = useRef(0);
  const store = useStore();
  useEffect(
    () =>
      store.sub(captureStageAtom, () => {
        // The next photo begins with the first faces.
        if (store.get(captureStageAtom) !== HomeCaptureStage.PRECAPTURE) return;
        list.current?.scrollToOffset({ offset: 0, animated: false });
      }),
    [store],
  );

  const scrollTo = useCallback(
    (id: string, index: number) => {
      // Where the pressed cell ends within the content. With a pitch of 80 and a width of 400, the
      // cell at index 3 ends at 46 + 4 * 80 = 366. From offset 0 that is past the middle at 200,
      // so the row scrolls to 366 - 40 - 200 = 126, which puts the cell's centre in the middle of
      // the screen.
      const end = END_SPACE + (index + 1) * pitch;
      // Whoever goes through the row finds the next faces already in view.
      if (id === ALL_FRIENDS) list.current?.scrollToOffset({ offset: 0 });
      else if (end > scrollOffset.current + appWidth / 2) {
        // Near the start the result can be negative: index 1 in the same example gives 206 - 40 -
        // 200 = -34, which becomes 0.
        list.current?.scrollToOffset({ offset: Math.max(0, end - pitch / 2 - appWidth / 2) });
      }
    },
    [pitch, appWidth],
  );
  const pressFriend = useCallback(
    (id: string, index: number) => {
      onPressFriend(id);
      scrollTo(id, index);
    },
    [onPressFriend, scrollTo],
  );
  const pressGroup = useCallback(
    (id: string, index: number) => {
      onPressGroup(id);
      scrollTo(id, index);
    },
    [onPressGroup, scrollTo],
  );

  const renderItem = ({ item, index }: { item: Recipient; index: number }) => {
    const { id } = item;
    const cell = { id, index, size, accentColor: accent } as const;
    if (item.kind === 'group') {
      return <GroupPickerCell {...cell} selected={id === selectedGroupId} onPress={pressGroup} />;
    }
    // Holds for everyone too, because `ALL_FRIENDS` stands among the selected friends as an id of
    // its own.
    const selected = selectedFriends.includes(id);
    return item.kind === 'all' ? (
      <SelectableFriendCell
        {...cell}
        cellType="all"
        firstName={t('all')}
        selected={selected}
        onPress={pressFriend}
      />
    ) : (
      <SelectableFriendCell
        {...cell}
        cellType="individual"
        firstName={item.user.first_name}
        lastName={item.user.last_name}
        profilePictureUrl={item.user.profile_picture_url}
        selected={selected}
        onPress={pressFriend}
      />
    );
  };

  return (
    <FlatList
      ref={list}
      horizontal
      showsHorizontalScrollIndicator={false}
      data={recipients}
      extraData={selectedFriends}
      keyExtractor={({ kind, id }) => `${kind}_${id}`}
      // No more than the screen shows: the shutter waits for them, and a group has several faces.
      initialNumToRender={Math.ceil(appWidth / pitch)}
      windowSize={5}
      onScroll={({ nativeEvent }) => {
        scrollOffset.current = nativeEvent.contentOffset.x;
      }}
      scrollEventThrottle={16}
      style={styles.list}
      contentContainerStyle={styles.content}
      renderItem={renderItem}
    />
  );
});

/**
 * Makes two lists of ids comparable whatever their order.
 */
const sort = (ids: string) => ids.split(',').sort().join();

/** The groups that the user is in with somebody else. None changes its place while a photo waits to be sent. */
function useGroupIds(): string {
  const { authUserId } = useAuthState();
  const groupIds = useGroupsSelector(({ groups }) =>
    groups
      .filter((group) => isInCompany(group, authUserId))
      .map(({ id }) => id)
      .join(),
  );
  const isChoosing = useIsCapturing();
  const [shownIds, setShownIds] = useState(groupIds);
  // Only a mere change of order is held back. While choosing, `b,a` leaves a shown `a,b` in place,
  // but `a,b,c` is taken over at once, since a group has come or gone.
  const mustStay = isChoosing && sort(groupIds) === sort(shownIds);
  // Setting state during the render makes React repeat it before the row is drawn with the old
  // ids. The condition is false the second time, so this doesn't loop.
  if (groupIds !== shownIds && !mustStay) setShownIds(groupIds);
  return shownIds;
}

/** Everyone first, then groups, then friends. */
function useRecipients(groupIds: string): Recipient[] {
  const { friendsMinusHidden } = useFriends();
  return useMemo(() => {
    // Splitting an empty text would give one empty id, and with it a group that doesn't exist.
    const groups = groupIds ? groupIds.split(',') : [];
    const friends = Object.values(friendsMinusHidden).filter(({ celebrity }) => !celebrity);
    return [
      everyone,
      ...groups.map((id) => ({ kind: 'group' as const, id })),
      ...friends.map((user) => ({ kind: 'friend' as const, id: user.uid, user })),
    ];
  }, [friendsMinusHidden, groupIds]);
}

const styles = StyleSheet.create({
  list: { marginBottom: 20 },
  content: { paddingHorizontal: END_SPACE, paddingTop: 2, alignItems: 'center' },
});
