/*
 * Lays out a group's details: picture and name on top, and below them a scrolling part with the
 * invite row, the members and the settings. Renaming affects the whole page: while there is a
 * draft name, the picture and the scrolling part are locked, the latter is dimmed, and a button to
 * commit appears. While leaving is in flight, the page takes no touches at all.
 */
import { useCallback, useEffect, useMemo } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, {
  FadeIn,
  FadeOut,
  LinearTransition,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useBlockedUsers } from '../../friends/blocked/BlockedUsersProvider';
import { t } from '../../i18n/t';
import type { Group } from '../../messaging/groups/group';
import { useGroupUsers } from '../../messaging/groups/members/useGroupUsers';
import { BottomInsetPlaceholder } from '../../ui/BottomInsetPlaceholder';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { useBackButtonListener } from '../../ui/useBackButtonListener';
import { groupsUserLimit } from '../remoteValues';
import { useLeaveGroup } from '../useLeaveGroup';
import { FAST_FADE_DURATION } from './fastFade';
import { GroupMemberRow } from './GroupMemberRow';
import { GroupName } from './GroupName';
import { GroupPhoto } from './GroupPhoto';
import { InviteButton } from './InviteButton';
import { SettingsCard } from './SettingsCard';
import { useGroupMute } from './useGroupMute';
import { useGroupRenaming } from './useGroupRenaming';
import { useMemberRemoval } from './useMemberRemoval';

interface Props {
  group: Group;
  onAddUser: () => void;
  onDismiss: () => void;
}

/** Who a group is, and what can be changed about it. */
export function MainGalleryView({ group, onAddUser, onDismiss }: Props) {
  const { id: groupId } = group;
  const renaming = useGroupRenaming(groupId);
  const mute = useGroupMute(groupId);
  const { leaveInFlight, confirmLeaving } = useLeaveGroup(groupId, onDismiss);

  // Taken out so that endEditing depends on this function alone and not on the whole renaming
  // object.
  const { cancel } = renaming;
  const isEditing = renaming.draftName !== null;
  // In React Native's back handling, true means that the press is used up, so back ends the
  // renaming and does not leave the page.
  const endEditing = useCallback(() => {
    cancel();
    return true;
  }, [cancel]);
  // The flag is passed the other way round: it is true while nothing is edited and there is no
  // draft to cancel.
  useBackButtonListener(endEditing, !isEditing);

  const contentOpacity = useSharedValue(1);
  useEffect(() => {
    // This is only the look. The lock comes from pointerEvents below, which changes at once while
    // the fade still runs.
    contentOpacity.value = withTiming(isEditing ? 0.2 : 1, { duration: FAST_FADE_DURATION });
  }, [contentOpacity, isEditing]);
  const dimmed = useAnimatedStyle(() => ({ opacity: contentOpacity.value }));

  // The commit button stands outside the scroll view, so it is neither dimmed nor locked with the
  // content, and it comes last so that it is drawn over the header.
  return (
    <View style={styles.page} pointerEvents={leaveInFlight ? 'none' : 'auto'}>
      <View style={styles.header}>
        <GroupPhoto group={group} disabled={isEditing} />
        <GroupName renaming={renaming} />
      </View>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        scrollEnabled={!isEditing}
        contentContainerStyle={styles.content}
      >
        <Animated.View style={dimmed} pointerEvents={isEditing ? 'none' : 'auto'}>
          <InviteButton isAtCapacity={group.users.length >= groupsUserLimit()} onPress={onAddUser} />
          <MemberList groupId={groupId} />
          <SettingsCard {...mute} onLeave={confirmLeaving} leaveInFlight={leaveInFlight} />
          <BottomInsetPlaceholder />
        </Animated.View>
      </ScrollView>
      {isEditing && <CommitButton onPress={renaming.commit} />}
    </View>
  );
}

/**
 * The hooks for members, removals and blocked users sit here, so that a change in their state
 * renders the list without the rest of the page.
 */
function MemberList({ groupId }: { groupId: string }) {
  // includeSelf is left out because the rows are about the others in the group.
  const { groupUsers, friendUids } = useGroupUsers({ groupId });
  const { removingUserIds, removeMember } = useMemberRemoval(groupId);
  const { blockedUsers } = useBlockedUsers();
  // A Set spares each row a walk through the blocked list: 30 members and 50 blocked users take 30
  // lookups instead of up to 1500 comparisons.
  const blockedUids = useMemo(() => new Set(blockedUsers.map(({ uid }) => uid)), [blockedUsers]);
  return (
    <Animated.View layout={LinearTransition}>
      {[...groupUsers.values()].map((member) => (
        <GroupMemberRow
          key={member.uid}
          member={member}
          isFriend={friendUids.has(member.uid)}
          isBlocked={blockedUids.has(member.uid)}
          isRemoving={removingUserIds.has(member.uid)}
          onRemove={removeMember}
        />
      ))}
    </Animated.View>
  );
}

const CommitButton = ({ onPress }: { onPress: () => void }) => (
  <Animated.View
    entering={FadeIn.duration(FAST_FADE_DURATION)}
    exiting={FadeOut.duration(FAST_FADE_DURATION)}
    style={styles.commit}
  >
    <HapticPressable onPress={onPress} accessibilityLabel={t('save')} style={styles.commitCircle}>
      <BrivetVectorDrawable resourceName="ic_checkmark" style={styles.check} />
    </HapticPressable>
  </Animated.View>
);

/**
 * The header's 48 at each side leaves room for the pencil, which hangs 26 beyond even the longest
 * name.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  header: { alignItems: 'center', gap: 16, paddingTop: 16, paddingBottom: 20, paddingHorizontal: 48 },
  content: { paddingBottom: 16 },
  commit: { position: 'absolute', top: 16, right: 16 },
  commitCircle: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: colors.GOLD_PRIMARY,
  },
  check: { width: 16, height: 16, tintColor: colors.BACKGROUND },
});
