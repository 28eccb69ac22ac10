/*
 * Shows the overlay in which somebody writes a reply to a moment. Opening mounts it, which fades
 * it in and focuses the input; the keyboard's movement then drives shared values that lift the
 * composer and swap the sender's name from the picture to the bar. The back button, the backdrop,
 * a sent reply and a leaving keyboard all lead to the same `close`, which fades out before it
 * tells the host, so the bar stays mounted until then.
 */
import { type RefObject, useCallback, useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { t } from '../../i18n/t';
import { SendMessageInput, type SendMessageInputHandle } from '../../messaging/composer/SendMessageInput';
import { dismissKeyboard, useKeyboardMovement } from '../../native/keyboard';
import { NAV_BAR_RESERVED_HEIGHT, REACTION_BAR_NAV_GAP } from '../../navigation/navBarMetrics';
import type { ReactionEmitterHandle } from '../../reactions/ReactionsProvider';
import { AvatarV2InnerCircle } from '../../ui/avatars/AvatarV2InnerCircle';
import { useClosableOverlay } from '../../ui/closeOverlays';
import { colors } from '../../ui/colors';
import { holdPresses } from '../../ui/presses/presses';
import { BrivetText } from '../../ui/text/BrivetText';
import { useBackButtonListener } from '../../ui/useBackButtonListener';
import { useDimensions } from '../../ui/useDimensions';
import { useFocusReturn } from '../../ui/useFocusReturn';
import type { MomentItem } from '../feed/historyItems';
import { useReplyText } from './useReplyText';
import { type ReplySource, useSendReply } from './useSendReply';

/** Between the keyboard and what is written. */
const SIDE_PADDING = 20;
const BYLINE_TRAVEL = 8;
const FADE = { duration: 200 };

interface Props {
  /** The host opens the bar, and only the bar closes it. */
  open: boolean;
  setOpen: (open: boolean) => void;
  /** The first name of who sent the moment. */
  name?: string;
  profilePictureUrl?: string | null;
  moment?: MomentItem;
  reactionEmitter: RefObject<ReactionEmitterHandle | null>;
  /** Hides the sender under the picture while the bar names them. */
  replyBylineFade: SharedValue<number>;
  source: ReplySource;
}

/** Lies over a moment while somebody writes about it, and leaves with the keyboard. */
export const MomentReplyBar = ({ open, ...bar }: Props) => (open ? <OpenReplyBar {...bar} /> : null);

/**
 * Mounted anew at each opening, so the shared values start from zero and `isClosing` never needs a
 * reset.
 */
function OpenReplyBar({ setOpen, reactionEmitter, replyBylineFade, ...shown }: Omit<Props, 'open'>) {
  // Should the photo go meanwhile, another one takes its place under the bar. The text is not for that one.
  const [{ moment, name, profilePictureUrl, source }] = useState(shown);
  const { insets } = useDimensions();
  const { text, setText, forgetText } = useReplyText(moment);
  const sendReply = useSendReply(moment, source);
  const input = useRef<SendMessageInputHandle>(null);
  // The composer's distance from the bottom of the screen while no keyboard pushes it up.
  const restingBottom = insets.bottom + NAV_BAR_RESERVED_HEIGHT + REACTION_BAR_NAV_GAP;

  const lift = useSharedValue(0);
  const opacity = useSharedValue(0);
  const bylineProgress = useSharedValue(0);

  useFocusReturn();
  // Dismissing the keyboard makes `onStart` report a height of 0, which calls `close` again.
  // Without this guard the fade would start over.
  const isClosing = useRef(false);
  const close = useCallback(() => {
    if (isClosing.current) return;
    isClosing.current = true;
    dismissKeyboard();
    // The callback runs on the UI thread, so `setOpen` has to be scheduled on the React Native
    // one. It does not ask whether the fade finished, so an interrupted one closes the bar as
    // well.
    opacity.value = withTiming(0, FADE, () => {
      'worklet';
      scheduleOnRN(setOpen, false);
    });
  }, [opacity, setOpen]);

  useEffect(() => {
    opacity.value = withTiming(1, FADE);
    input.current?.handleFocusInput();
    // The shared value belongs to the host and outlives the bar. Back at 1, it shows the sender
    // under the picture again, however the bar went.
    return () => {
      replyBylineFade.value = 1;
    };
  }, [opacity, replyBylineFade]);
  useBackButtonListener(
    useCallback(() => {
      close();
      return true;
    }, [close]),
  );
  useClosableOverlay(close);
  useKeyboardMovement(
    {
      // The height is the one that the keyboard is heading for, so 0 means that it is leaving, and
      // the bar goes with it.
      onStart: ({ height }) => {
        'worklet';
        if (height === 0) scheduleOnRN(close);
      },
      onMove: ({ height, progress }) => {
        'worklet';
        // With a resting bottom of 100, a keyboard of 300 lifts by 300 + 20 - 100 = 220, which
        // leaves the padding of 20 above it. One of 50 would give -30, and the composer stays at
        // rest.
        lift.value = Math.max(0, height + SIDE_PADDING - restingBottom);
        bylineProgress.value = progress;
        // Runs against `bylineProgress`, so that one name fades in as the other fades out.
        replyBylineFade.value = 1 - progress;
      },
    },
    [close, restingBottom],
  );

  const send = () => {
    // A reply that was not accepted leaves the bar open and the text in place; only after this may
    // the text be forgotten.
    if (!sendReply(text)) return;
    forgetText();
    close();
    reactionEmitter.current?.playReactions({ reactions: ['💬'], from: 'bottom' });
  };

  // Holds presses as well, so that a quick second tap on the backdrop doesn't act on what lies
  // beneath.
  const leave = () => {
    close();
    holdPresses();
  };

  const fade = useAnimatedStyle(() => ({ opacity: opacity.value }));
  const lifted = useAnimatedStyle(() => ({ transform: [{ translateY: -lift.value }] }));
  // Halfway through the keyboard's movement the byline is half visible and 4 below its place.
  const byline = useAnimatedStyle(() => ({
    opacity: bylineProgress.value,
    transform: [{ translateY: (1 - bylineProgress.value) * BYLINE_TRAVEL }],
  }));
  // The fade covers everything, the lift only the composer. Its `box-none` and the byline's `none`
  // let presses beside the input through to the backdrop, which closes the bar.
  return (
    <Animated.View style={[StyleSheet.absoluteFill, fade]}>
      <Pressable aria-hidden tabIndex={-1} onPress={leave} style={styles.backdrop} />
      <Animated.View pointerEvents="box-none" style={[styles.composer, { bottom: restingBottom }, lifted]}>
        <Animated.View pointerEvents="none" style={[styles.byline, byline]}>
          <AvatarV2InnerCircle
            size="sm"
            contactOrUser={{ first_name: name, profile_picture_url: profilePictureUrl }}
          />
          <View>
            <BrivetText variant="footnote" weight={500} style={styles.replyingTo}>
              {t('replying_to')}
            </BrivetText>
            {name && (
              <BrivetText variant="body" weight={700}>
                {name}
              </BrivetText>
            )}
          </View>
        </Animated.View>
        <SendMessageInput
          ref={input}
          inputText={text}
          onChangeInputText={setText}
          handleSend={send}
          placeholder={moment?.group_id ? t('reply_in_group') : t('reply_to_name', { name: name ?? '' })}
          style={styles.input}
        />
      </Animated.View>
    </Animated.View>
  );
}

/**
 * The composer is anchored by its bottom alone, so a longer text makes it grow upwards, with the
 * input stopping at a height of 200.
 */
const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: colors.BLACK80 },
  composer: { position: 'absolute', left: 0, right: 0 },
  byline: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    marginBottom: 12,
  },
  replyingTo: { color: colors.WHITE60 },
  input: { maxHeight: 200, marginBottom: 0 },
});
