/*
 * Shows an existing group's avatar and title in the chat header, with a chevron and a press into
 * the details sheet for members. Two shared values drive the entrance of a new group: one uncovers
 * a bright copy of the title over a dimmed one, and the other then brings in the chevron. For a
 * group that was there before, both start at 1 and the header stands finished from the first
 * frame.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { ChatHeader } from '../../messaging/ChatHeader';
import { useGroupById } from '../../messaging/groups/GroupsProvider';
import { isGroupMember } from '../../messaging/groups/groupReadState';
import { GroupAvatar } from '../../messaging/groups/members/GroupAvatar';
import { useGroupTitle } from '../../messaging/groups/members/useGroupTitle';
import { dismissKeyboard } from '../../native/keyboard';
import { useAuthState } from '../../session/AuthProvider';
import { OpacityPressable } from '../../ui/buttons/OpacityPressable';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { openSheet } from '../../ui/sheets/openSheets';
import { BrivetText } from '../../ui/text/BrivetText';
import { groupDetailsSheet } from '../details/groupDetailsSheet';
import { headerStyles } from './headerStyles';

/**
 * Milliseconds for the name to light up, and also the delay before the chevron starts, so the
 * second movement begins as the first ends.
 */
const REVEAL = 600;
const SLIDE = { damping: 14, stiffness: 140, mass: 1 };

interface Props {
  groupId: string;
  /** Its name lights up, as the group has just come into being before the user's eyes. */
  isJustCreated: boolean;
  onBack: () => void;
}

/** Leads a member to the group's details. */
export function ExistingGroupHeader({ groupId, isJustCreated, onBack }: Props) {
  const { authUserId } = useAuthState();
  // Decides both whether the title can be pressed and whether the chevron is drawn, so someone
  // outside the group sees no hint of a way in.
  const isMember = isGroupMember(useGroupById(groupId), authUserId);
  const title = useGroupTitle(groupId);
  // Fixed at mount: the prop may change later without replaying or cutting off the entrance. A
  // fresh run needs a new mount.
  const [isRevealed] = useState(isJustCreated);
  const reveal = useSharedValue(isRevealed ? 0 : 1);
  const arrival = useSharedValue(isRevealed ? 0 : 1);
  useEffect(() => {
    if (!isRevealed) return;
    reveal.value = withTiming(1, { duration: REVEAL });
    arrival.value = withDelay(REVEAL, withSpring(1, SLIDE));
  }, [isRevealed, reveal, arrival]);
  // A window that opens to the right over a text that stays in its place.
  const mask = useAnimatedStyle(() => ({ transform: [{ translateX: `${100 * (reveal.value - 1)}%` }] }));
  // Moves the text against its window by the same share of the same width. With reveal at 0.25 the
  // window stands at -75% and the text inside it at +75%, so the letters stay put while the
  // window's right edge travels over them.
  const unmasked = useAnimatedStyle(() => ({ transform: [{ translateX: `${100 * (1 - reveal.value)}%` }] }));
  // The spring can swing past 1, hence the cap on opacity. The offset has no cap: it runs from -12
  // to 0 and may overshoot a little to the right.
  const chevron = useAnimatedStyle(() => ({
    opacity: Math.min(1, arrival.value),
    transform: [{ translateX: -12 * (1 - arrival.value) }],
  }));

  const openDetails = () => {
    dismissKeyboard();
    openSheet(groupDetailsSheet, { groupId });
  };
  return (
    <ChatHeader onBack={onBack}>
      <OpacityPressable disabled={!isMember} onPress={openDetails} style={headerStyles.title}>
        <GroupAvatar groupId={groupId} size={38} />
        <View style={styles.name}>
          <BrivetText
            accessibilityRole="header"
            weight={700}
            fontSize={20}
            numberOfLines={1}
            style={[headerStyles.text, styles.dimmed]}
          >
            {title}
          </BrivetText>
          <Animated.View aria-hidden style={[styles.mask, mask]}>
            <Animated.View style={unmasked}>
              <BrivetText weight={700} fontSize={20} numberOfLines={1} style={headerStyles.text}>
                {title}
              </BrivetText>
            </Animated.View>
          </Animated.View>
        </View>
        {isMember && (
          <Animated.View style={chevron}>
            <BrivetVectorDrawable resourceName="ic_chevron_right" style={styles.chevron} />
          </Animated.View>
        )}
      </OpacityPressable>
    </ChatHeader>
  );
}

const styles = StyleSheet.create({
  name: { flexShrink: 1 },
  dimmed: { opacity: 0.7 },
  mask: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  chevron: { width: 8, height: 14, tintColor: colors.WHITE },
});
