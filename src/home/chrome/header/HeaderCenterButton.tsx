/*
 * Renders one button with two roles, chosen by how far the home pager has moved down. The offset
 * becomes towardsHistory, from 0 to 1, which the press handler, the words and the request dot all
 * read. The label and the action switch at the same limit, 1, so a press does what the words say;
 * changing one means changing the other. The dot fades gradually on the way there.
 */
import { StyleSheet, View } from 'react-native';
import Animated, {
  LinearTransition,
  type SharedValue,
  useAnimatedStyle,
  useDerivedValue,
  withTiming,
} from 'react-native-reanimated';
import { useFriends } from '../../../friends/FriendsProvider';
import { FriendsDropdownButton } from '../../../history/FriendsDropdownButton';
import { useFriendFilterOpen } from '../../../history/useFriendFilterOpen';
import { t } from '../../../i18n/t';
import { logNavigationEntryPointTapped } from '../../../telemetry/events/app';
import { BrivetButtonV2 } from '../../../ui/buttons/BrivetButtonV2';
import { useCameraThemeProps } from '../../../ui/cameraThemes';
import { BrivetText } from '../../../ui/text/BrivetText';
import { HEADER_HEIGHT, useDimensions } from '../../../ui/useDimensions';
import { presentFriendsSheet } from '../../later/sheets';
import { ChromeSurfaceBackground } from '../ChromeSurfaceBackground';
import { useMotionState } from '../useMotionState';
import { FriendsSheetButton } from './FriendsSheetButton';

interface Props {
  height: number;
  /** Offset of the home pager, in points. */
  modeTransition: SharedValue<number>;
}

/** Leads to the friends while the camera shows; over the history it filters by friend. */
export function HeaderCenterButton({ height, modeTransition }: Props) {
  const [friendFilterModalVisible, setFriendFilterModalVisible] = useFriendFilterOpen();
  const { friendsCount, incomingFriendRequests } = useFriends();

  // With a height of 800, an offset of 200 gives 0.5 and 400 gives 1; further scrolling stays at
  // 1.
  const { appHeight, insets } = useDimensions();
  /** 1 where the button turns from one into the other, half a screen down. */
  const towardsHistory = useDerivedValue(() =>
    Math.min(Math.max(modeTransition.value / (appHeight / 2), 0), 1),
  );

  const handlePress = () => {
    // Read at the moment of the press, so the handler needs no render to know the current role.
    // Only the way to the friends is logged.
    if (towardsHistory.value >= 1) return setFriendFilterModalVisible(!friendFilterModalVisible);
    logNavigationEntryPointTapped('friends');
    presentFriendsSheet();
  };

  // The dot is a sibling of the button, not its child, because the button hides its overflow and
  // would cut off the part that sticks out. It takes no touches, so a tap on it reaches the button
  // beneath.
  return (
    <View>
      <BrivetButtonV2
        size="medium"
        backgroundColor="clear"
        textColor="white"
        onPress={handlePress}
        layout={LinearTransition}
        background={<ChromeSurfaceBackground />}
        disableTextWrapper
        horizontalPadding={20}
        style={[styles.button, { height }]}
        contentStyle={styles.content}
      >
        <Words {...{ towardsHistory, friendFilterModalVisible, friendsCount }} />
      </BrivetButtonV2>
      {incomingFriendRequests.length > 0 && (
        <RequestDot
          count={incomingFriendRequests.length}
          towardsHistory={towardsHistory}
          roomAbove={insets.top + (HEADER_HEIGHT - height) / 2}
        />
      )}
    </View>
  );
}

interface WordsProps {
  towardsHistory: SharedValue<number>;
  friendFilterModalVisible: boolean;
  friendsCount: number;
}

/** What changes on the way to the history, when the pages need the time. */
function Words({ towardsHistory, friendFilterModalVisible, friendsCount }: WordsProps) {
  // Turns the moving value into a state that changes only when the limit is crossed. Keeping it in
  // this small component spares the button and the dot that render.
  const isDropdown = useMotionState(
    useDerivedValue(() => towardsHistory.value >= 1),
    false,
  );
  return isDropdown ? (
    <FriendsDropdownButton friendFilterModalVisible={friendFilterModalVisible} />
  ) : (
    <FriendsSheetButton totalFriends={friendsCount} />
  );
}

interface RequestDotProps {
  /**
   * At least 1, since the dot is mounted only when requests are waiting.
   */
  count: number;
  towardsHistory: SharedValue<number>;
  /** Between the button and the edge of the screen, where a browser's window cuts the dot off. */
  roomAbove: number;
}

function RequestDot({ count, towardsHistory, roomAbove }: RequestDotProps) {
  const { accent, accentLabel } = useCameraThemeProps();
  const fade = useAnimatedStyle(() => {
    // One value drives both opacity and size: halfway to the switch the dot is at half of each,
    // and at 1 it is gone. The 20 ms smooth the steps between scroll updates.
    const left = withTiming(1 - towardsHistory.value, { duration: 20 });
    return { opacity: left, transform: [{ scale: left }] };
  });
  // Sits 10 points above the button where there is room, less where there isn't: a roomAbove of 6
  // gives a top of -6, and 30 gives -10.
  return (
    <Animated.View
      accessible
      role="status"
      accessibilityLabel={`${t('friend_requests')}: ${count}`}
      pointerEvents="none"
      style={[styles.dot, { top: -Math.min(10, roomAbove), backgroundColor: accent }, fade]}
    >
      <BrivetText weight={700} fontSize={15} lineHeight={24} style={{ color: accentLabel }}>
        {count}
      </BrivetText>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  button: { maxWidth: 200, overflow: 'hidden' },
  content: { gap: 0, justifyContent: 'center' },
  dot: {
    position: 'absolute',
    right: -8,
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
