/*
 * Defines a full-screen sheet with two pages side by side, the group's details and the friends to
 * add. isAdding chooses the page: it slides the pair by one page width and opens the touch gate of
 * the page in view while shutting the other. The sheet closes itself as soon as the user is no
 * member.
 */
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { t } from '../../i18n/t';
import { useGroupById } from '../../messaging/groups/GroupsProvider';
import { isGroupMember } from '../../messaging/groups/groupReadState';
import { dismissKeyboard } from '../../native/keyboard';
import { TouchGate } from '../../native/TouchGate';
import { useUserId } from '../../session/SignedIn';
import { BackdropOpacity } from '../../ui/sheets/backdropOpacity';
import { closeSheet, defineSheet } from '../../ui/sheets/openSheets';
import { useBackButtonListener } from '../../ui/useBackButtonListener';
import { useDimensions } from '../../ui/useDimensions';
import { AddUserToGroupSheet } from './AddUserToGroupSheet';
import { MainGalleryView } from './MainGalleryView';

/**
 * May name groupDetailsSheet before its definition below, because the name is only looked up when
 * close is called.
 */
const close = () => closeSheet(groupDetailsSheet);

/** A group's details, and beside them the friends who can be added. For its members only. */
function GroupDetails({ groupId }: { groupId: string }) {
  const group = useGroupById(groupId);
  const isMember = isGroupMember(group, useUserId());
  const { appWidth } = useDimensions();
  const [isAdding, setAdding] = useState(false);
  /** Each visit begins with nobody picked. */
  const [visit, setVisit] = useState(0);

  // 0 has the details in view, 1 the page for adding. With an appWidth of 400, a position of 0.5
  // moves the pair by -200, halfway through the slide.
  const position = useSharedValue(0);
  const target = isAdding ? 1 : 0;
  useEffect(() => {
    position.value = withTiming(target, { duration: 300 });
  }, [position, target]);
  const moved = useAnimatedStyle(() => ({ transform: [{ translateX: -position.value * appWidth }] }));

  // Serves both the back arrow of the adding page and the back button listener; the true it
  // returns is meant for the latter and says that the press has been used.
  const goBack = useCallback(() => {
    dismissKeyboard();
    setAdding(false);
    return true;
  }, []);
  useBackButtonListener(goBack, !isAdding);

  useEffect(() => {
    if (!isMember) close();
  }, [isMember]);
  // Has to stay below the hooks, which React needs to run in the same order on every render.
  if (!group) return null;
  const page = [styles.page, { width: appWidth }];
  return (
    <Animated.View style={[styles.pages, moved]}>
      <TouchGate open={!isAdding} style={page}>
        <MainGalleryView
          group={group}
          onAddUser={() => {
            // The number becomes the key of the adding page, so each visit mounts it anew with
            // fresh state. At 0 it isn't mounted at all, and going back leaves the number alone,
            // so the page is still there while it slides out.
            setVisit(visit + 1);
            setAdding(true);
          }}
          onDismiss={close}
        />
      </TouchGate>
      <TouchGate open={isAdding} style={page}>
        {visit > 0 && <AddUserToGroupSheet key={visit} group={group} onBack={goBack} />}
      </TouchGate>
    </Animated.View>
  );
}

export const groupDetailsSheet = defineSheet(GroupDetails, () => ({
  accessibilityLabel: t('fallback_group_title'),
  fullScreen: true,
  disableContainerScroll: true,
  disableNavBarScrim: true,
  enableOverDrag: false,
  enableContentPanningGesture: false,
  backdropOpacity: BackdropOpacity.SEE_THROUGH,
  enableCloseOnOpenFromWidget: true,
  contentContainerStyle: styles.sheet,
}));

const styles = StyleSheet.create({
  sheet: { flexGrow: 1, flexBasis: 0, overflow: 'hidden' },
  pages: { flex: 1, flexDirection: 'row' },
  page: { flexShrink: 0 },
});
