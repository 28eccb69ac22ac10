/*
 * Shows the menu for a pressed message: a dark backdrop, a copy of the message, a bar of emojis
 * and a card of actions. `ReactionModal` decides whether anything is mounted, and `Menu` draws and
 * animates it. When `visible` turns false the menu stays mounted, plays its way out and only then
 * reports through `onGone`, which unmounts it. Closing itself is up to the parent: presses call
 * `onClose`, and nothing leaves until `visible` changes.
 */
import { Portal } from '@gorhom/portal';
import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, Text, type View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { t } from '../../i18n/t';
import { ABOVE_SCREENS } from '../../navigation/aboveScreens';
import { useEmojiFrequency } from '../../reactions/EmojiFrequencyProvider';
import { emojiPickerSheet } from '../../reactions/picker/BrivetEmojiPicker';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { useClosableOverlay } from '../../ui/closeOverlays';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { Layer } from '../../ui/Layer';
import { openSheet } from '../../ui/sheets/openSheets';
import { useBackButtonListener } from '../../ui/useBackButtonListener';
import { useDimensions } from '../../ui/useDimensions';
import { useLedScreenReader } from '../../ui/useLedScreenReader';
import type { MeasuredLayout } from '../../ui/useViewLayout';
import { buildReactionOptions } from './buildReactionOptions';
import {
  type FloatingActionGroups,
  FloatingActionSheet,
  getFloatingActionSheetHeight,
} from './FloatingActionSheet';
import { BAR_HEIGHT, BAR_PADDING, BUTTON_GAP, BUTTON_SIZE, placeReactionMenu } from './placeReactionMenu';

/**
 * Milliseconds between the starts of two neighbouring buttons. The wait before the rest of the
 * menu fades is worked out from this and `DURATION`, so both must stay in step with
 * `PoppingButton`.
 */
const STAGGER = 40;
const DURATION = 200;
const REACTION_BASE_SCALE = 0.6;

interface Props {
  visible: boolean;
  /** Where the message stands that was pressed. */
  messageLayout: MeasuredLayout | null;
  actionGroups: FloatingActionGroups;
  /** The user's own reaction. */
  currentEmoji: string | null;
  /** Those of the others, one entry each. */
  existingEmojis: readonly string[];
  /**
   * True when left out. False drops the emoji bar, and with it the wait for the emojis on closing.
   */
  canReact?: boolean;
  onClose: () => void;
  /** `isCurrent`: the user takes their reaction back. */
  onSelectReaction: (emoji: string, isCurrent: boolean) => void;
  /** A copy of the message, to lie above the darkened screen. */
  renderFloatingMessage: () => ReactNode;
}

/** What a long press on a message opens: emojis above it, actions below. It leaves by itself once invisible. */
export function ReactionModal(props: Props) {
  const { visible, messageLayout } = props;
  const [isMounted, setMounted] = useState(visible);
  // Set during rendering, not in an effect: React renders again at once, so the menu is there
  // without an empty pass in between. The condition keeps this from looping.
  if (visible && !isMounted) setMounted(true);
  // Keeps its identity between renders because the animation effect in `Menu` depends on it; a new
  // function each time would start that animation anew.
  const unmount = useCallback(() => setMounted(false), []);
  if (!isMounted || !messageLayout) return null;
  return (
    <Portal hostName={ABOVE_SCREENS}>
      {/* Another message, pressed while the last menu still leaves, has emojis of its own. */}
      <Menu
        key={`${messageLayout.x} ${messageLayout.y}`}
        {...props}
        messageLayout={messageLayout}
        onGone={unmount}
      />
    </Portal>
  );
}

interface MenuProps extends Props {
  messageLayout: MeasuredLayout;
  /**
   * Called after the closing animation has run to its end, not when closing begins.
   */
  onGone: () => void;
}

function Menu({
  visible,
  messageLayout,
  actionGroups,
  currentEmoji,
  existingEmojis,
  canReact = true,
  onClose,
  onSelectReaction,
  renderFloatingMessage,
  onGone,
}: MenuProps) {
  const screen = useDimensions();
  const { getRankedReactions, incrementEmojiUsage } = useEmojiFrequency();
  // As they were on opening: a choice must not move the emojis that are leaving.
  const [options] = useState(() =>
    buildReactionOptions({ currentEmoji, existingEmojis, emojiRanking: getRankedReactions(5) }),
  );
  // The button for the picker stands after the last emoji, so its index equals the number of
  // options. It is also the `lastIndex` from which the buttons count back when they leave.
  const pickerIndex = options.length;
  // The extra button is the picker's. The card's height comes from its rows, so the place is known
  // on the first render, without measuring.
  const places = placeReactionMenu(
    messageLayout,
    { buttonCount: options.length + 1, cardHeight: getFloatingActionSheetHeight(actionGroups) },
    screen,
  );

  const progress = useSharedValue(0);
  useEffect(() => {
    // The animation's callback runs on the UI thread, while `onGone` sets React state and has to
    // be scheduled onto the JS thread.
    const leave = () => {
      'worklet';
      scheduleOnRN(onGone);
    };
    // The emojis go one by one before the rest.
    const delay = canReact ? pickerIndex * STAGGER + DURATION : 0;
    // With five options the wait is 5 * 40 + 200 = 400 ms, just when the last emoji has gone; the
    // fade takes another 200. If `visible` turns true again meanwhile, the new animation cancels
    // the old one, `isFinished` is false and the menu stays mounted.
    progress.value = visible
      ? withTiming(1, { duration: DURATION })
      : withDelay(
          delay,
          withTiming(0, { duration: DURATION }, (isFinished) => isFinished && leave()),
        );
  }, [visible, canReact, pickerIndex, progress, onGone]);
  const fade = useAnimatedStyle(() => ({ opacity: progress.value }));
  // Scales the bar as a whole from 0.6 to 1, on top of what each button does by itself.
  const barEntrance = useAnimatedStyle(() => ({
    opacity: progress.value,
    transform: [{ scale: REACTION_BASE_SCALE + (1 - REACTION_BASE_SCALE) * progress.value }],
  }));

  useBackButtonListener(
    useCallback(() => {
      onClose();
      // In React Native, true from a back handler means that the press is dealt with and goes no
      // further.
      return true;
    }, [onClose]),
    !visible,
  );
  // The menu outlives `visible` by its closing animation, so being mounted doesn't mean being
  // open. That is why this hook and the one above are given `!visible`.
  useClosableOverlay(onClose, !visible);

  // Serves both the bar and the picker. Choosing the emoji that is already the user's own passes
  // true, which means taking it back; its use is counted either way.
  const select = (emoji: string) => {
    incrementEmojiUsage(emoji);
    onSelectReaction(emoji, emoji === currentEmoji);
    onClose();
  };
  // Doesn't close the menu; a choice in the picker does, through `select`.
  const openPicker = () => openSheet(emojiPickerSheet, { selectedEmoji: currentEmoji, onSelected: select });

  const message = useRef<View>(null);
  useLedScreenReader(message);
  // The copy gets exactly the measured place and size of the pressed message. It takes no touches,
  // so a press on it lands on the backdrop behind and closes the menu.
  const { x, y, width, height } = messageLayout;
  return (
    <Layer isOpen={visible}>
      <Animated.View style={[styles.backdrop, fade]}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t('dismiss')}
          onPress={onClose}
          style={StyleSheet.absoluteFill}
        />
      </Animated.View>
      <Animated.View
        ref={message}
        pointerEvents="none"
        style={[styles.copy, { left: x, top: y, width, height }, fade]}
      >
        {renderFloatingMessage()}
      </Animated.View>
      {canReact && (
        <Animated.View style={[styles.bar, places.bar, barEntrance]}>
          {options.map((emoji, index) => (
            <PoppingButton key={emoji} visible={visible} index={index} lastIndex={pickerIndex}>
              <HapticPressable
                accessibilityLabel={emoji}
                aria-selected={emoji === currentEmoji}
                onPress={() => select(emoji)}
                style={[styles.button, emoji === currentEmoji && styles.current]}
              >
                <Text allowFontScaling={false} style={styles.emoji}>
                  {emoji}
                </Text>
              </HapticPressable>
            </PoppingButton>
          ))}
          <PoppingButton visible={visible} index={pickerIndex} lastIndex={pickerIndex}>
            <HapticPressable accessibilityLabel={t('reactions')} onPress={openPicker} style={styles.button}>
              <BrivetVectorDrawable resourceName="ic_plus_face" style={styles.plusFace} />
            </HapticPressable>
          </PoppingButton>
        </Animated.View>
      )}
      <FloatingActionSheet
        actionGroups={actionGroups}
        animationProgress={progress}
        positionStyle={places.card}
        transformOrigin={places.cardOrigin}
      />
    </Layer>
  );
}

interface PoppingButtonProps {
  visible: boolean;
  index: number;
  lastIndex: number;
  children: ReactNode;
}

/** The buttons come from left to right and leave from right to left. */
function PoppingButton({ visible, index, lastIndex, children }: PoppingButtonProps) {
  // Starts at 0, so a button is invisible until its turn comes, even when the bar around it is
  // already showing.
  const size = useSharedValue(0);
  useEffect(() => {
    // With a `lastIndex` of 5, the first button starts after 0 ms on opening and after 5 * 40 =
    // 200 ms on closing; for the last one it is the other way round.
    const delay = (visible ? index : lastIndex - index) * STAGGER;
    size.value = withDelay(delay, withTiming(visible ? 1 : 0, { duration: DURATION }));
  }, [visible, index, lastIndex, size]);
  const style = useAnimatedStyle(() => ({
    opacity: size.value,
    transform: [{ scale: REACTION_BASE_SCALE + (1 - REACTION_BASE_SCALE) * size.value }],
  }));
  return <Animated.View style={style}>{children}</Animated.View>;
}

/**
 * The bar's measures come from `placeReactionMenu`, the module that also gives its position.
 * Change them there, so that the drawn bar and its place go on matching.
 */
const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: colors.BLACK60 },
  copy: { position: 'absolute' },
  bar: {
    position: 'absolute',
    height: BAR_HEIGHT,
    paddingHorizontal: BAR_PADDING,
    borderRadius: 34,
    flexDirection: 'row',
    alignItems: 'center',
    gap: BUTTON_GAP,
    backgroundColor: colors.DARK_GRAY,
    boxShadow: '0px 4px 16px rgba(0, 0, 0, 0.5)',
  },
  button: {
    width: BUTTON_SIZE,
    height: BUTTON_SIZE,
    borderRadius: BUTTON_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  current: { backgroundColor: colors.WHITE20 },
  emoji: { fontFamily: 'ProximaSoft', fontSize: 26, lineHeight: 34, userSelect: 'none' },
  plusFace: { width: 28, height: 28, tintColor: colors.WHITE80 },
});
