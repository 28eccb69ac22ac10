/*
 * Draws one member with their standing towards the user and the actions that fit it. Being blocked
 * outweighs the rest: the badge shows, and no button to add them. Somebody who is neither blocked
 * nor a friend gets a note and a button that sends a friend request. The menu is there in each
 * case and receives the row's own props.
 */
import { memo, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  FadeIn,
  FadeOut,
  LinearTransition,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { logger } from '../../core/logger';
import { useFriends } from '../../friends/FriendsProvider';
import { sendFriendRequest } from '../../friends/requests/sendFriendRequest';
import { t } from '../../i18n/t';
import type { User } from '../../people/users';
import { AvatarV2 } from '../../ui/avatars/AvatarV2';
import { BrivetButtonV2 } from '../../ui/buttons/BrivetButtonV2';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { BrivetText } from '../../ui/text/BrivetText';
import { MemberMenu } from './MemberMenu';
import { rowStyles } from './rowStyles';

const DURATION = 200;
/**
 * Made once for the module, so the rows share these instead of building them at each render.
 */
const fadeIn = FadeIn.duration(DURATION);
const fadeOut = FadeOut.duration(DURATION);

interface Props {
  member: User;
  isFriend: boolean;
  isBlocked: boolean;
  isRemoving: boolean;
  /**
   * Must stay the same function between renders, or the memoized row renders again each time the
   * list does.
   */
  onRemove: (uid: string) => void;
}

/** Somebody else in the group: who they are to the user, and what can be done about them. */
export const GroupMemberRow = memo((props: Props) => {
  const { member, isFriend, isBlocked, isRemoving } = props;
  // Either half may be empty: 'Ada' and '' would leave a space at the end, which trim takes off.
  const name = `${member.first_name} ${member.last_name}`.trim();
  const target = isRemoving ? 0.4 : 1;
  // Starts at the target, so a row that mounts during a removal is dim at once, and only later
  // changes fade.
  const opacity = useSharedValue(target);
  useEffect(() => {
    opacity.value = withTiming(target, { duration: DURATION });
  }, [opacity, target]);
  const dimmed = useAnimatedStyle(() => ({ opacity: opacity.value }));
  return (
    <Animated.View layout={LinearTransition.duration(DURATION)} style={[rowStyles.row, dimmed]}>
      <AvatarV2 size="sm" contactOrUser={member} />
      <View style={rowStyles.texts}>
        <BrivetText variant="chatMessage" weight={700} color="WHITE90" numberOfLines={1}>
          {name}
        </BrivetText>
        {isBlocked ? <BlockedBadge /> : !isFriend && <NotInFriends />}
      </View>
      {!isFriend && !isBlocked && <AddFriendButton uid={member.uid} name={name} />}
      <MemberMenu {...props} name={name} />
    </Animated.View>
  );
});

const BlockedBadge = () => (
  <Animated.View entering={fadeIn} exiting={fadeOut} style={styles.blocked}>
    <BrivetVectorDrawable resourceName="ic_block" style={styles.block} />
    <BrivetText variant="callout" weight={600} color="RED" fontSize={15}>
      {t('blocked')}
    </BrivetText>
  </Animated.View>
);

const NotInFriends = () => (
  <Animated.View entering={fadeIn} exiting={fadeOut}>
    <BrivetText variant="callout" weight={600} color="WHITE50" fontSize={15} numberOfLines={1}>
      {t('group_not_in_friends')}
    </BrivetText>
  </Animated.View>
);

function AddFriendButton({ uid, name }: { uid: string; name: string }) {
  // The provider's list also covers requests sent before this row was mounted. The local 'sent'
  // covers the time until a new request turns up in that list.
  const isRequested = useFriends().outgoingFriendRequests.some((user) => user.uid === uid);
  const [state, setState] = useState<'idle' | 'loading' | 'sent'>('idle');
  const isSent = state === 'sent' || isRequested;

  const add = async () => {
    setState('loading');
    try {
      await sendFriendRequest({ user_uid: uid });
      setState('sent');
    } catch (cause) {
      logger.error(new Error('Failed to send friend request from group gallery', { cause }));
      // A failure shows no dialog: the button goes back to its first look and can be pressed
      // again. After a success it stays disabled with a checkmark.
      setState('idle');
    }
  };
  return (
    <BrivetButtonV2
      accessibilityLabel={`${t(isSent ? 'sent' : 'add')}: ${name}`}
      size="small"
      backgroundColor="gold"
      disabledBackgroundColor="clear"
      textColor="dark"
      disableElevation
      vectorDrawableLeft={isSent ? 'ic_checkmark' : 'ic_add'}
      loading={state === 'loading'}
      disabled={isSent}
      onPress={add}
      textStyle={styles.label}
    >
      {t(isSent ? 'sent' : 'add')}
    </BrivetButtonV2>
  );
}

const styles = StyleSheet.create({
  blocked: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  block: { width: 14, height: 14, tintColor: colors.RED },
  label: { fontSize: 16 },
});
