/*
 * Lays the new photos over the home screen as a dialog: a backdrop, the pile of cards with its
 * byline, the controls and a reply bar. The session decides which card is active and ends the
 * whole; the motion holds the shared values that cards, chevron and byline animate by. Leaving
 * happens in two steps: first everything is locked and fades, then `finish` is called once the
 * movement has ended. A tap on the background or a vertical drag calls `finish` without the first
 * step.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, {
  FadeIn,
  FadeOut,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { t } from '../i18n/t';
import { useMomentSender } from '../moments/activity/useMomentSender';
import { MomentReplyBar } from '../moments/reply/MomentReplyBar';
import type { HistoryEntry } from '../moments/store/historyEntry';
import { addBackKeyListener } from '../native/backKey';
import { ReactionEmitter } from '../reactions/burst/ReactionEmitter';
import type { ReactionEmitterHandle } from '../reactions/ReactionsProvider';
import { colors } from '../ui/colors';
import { useDimensions } from '../ui/useDimensions';
import { useLedScreenReader } from '../ui/useLedScreenReader';
import { CatchUpChevron } from './CatchUpChevron';
import { CatchUpCardStack } from './cards/CatchUpCardStack';
import { isCatchUpTutorialMoment } from './cards/cards';
import { BYLINE_HEIGHT, CARD_TO_BYLINE, CHEVRON_TO_STACK, getCatchUpCardSize } from './cards/geometry';
import { type CatchUpExitKind, EXIT_MS, PAGE_MS } from './cards/useCardGesture';
import { useCardMotion } from './cards/useCardMotion';
import { CatchUpControls } from './controls/CatchUpControls';
import { CatchUpBylineLayer } from './controls/CatchUpLayers';
import { useCatchUpSession } from './useCatchUpSession';
import { useShownReport } from './useShownReport';

export interface CatchUpOverlayProps {
  /** What is new, the oldest first. Photos may come and go while somebody looks. */
  moments: readonly HistoryEntry[];
  /** There is something to see, so that nothing needs to stand in for it any more. */
  onShown: () => void;
  /** The user is done. */
  onDismiss: () => void;
}

/** The photos that came since the user last looked, as a pile of cards over the home screen. */
export function CatchUpOverlay({ moments, onShown, onDismiss }: CatchUpOverlayProps) {
  const { appWidth, appHeight, insets } = useDimensions();
  // Chevron and cards get the same size, since the chevron's travel is a share of it.
  const cardSize = getCatchUpCardSize({ appWidth, appHeight, insets });
  const { cards, activeIndex, activeMoment, isTutorialActive, advance, finish } = useCatchUpSession(
    moments,
    onDismiss,
  );
  // There may be no sender, hence the fallbacks below to an empty label and to no celebrity.
  const sender = useMomentSender(activeMoment);
  const motion = useCardMotion();
  const { dismissProgress, chromeAlpha, exit } = motion;
  const reportImage = useShownReport(isTutorialActive, onShown);

  const dialog = useRef<View>(null);
  useLedScreenReader(dialog);

  // While a reply is open, the cards are locked and the chevron is disabled. The reply bar closes
  // itself through the setter.
  const [replyOpen, setReplyOpen] = useState(false);
  // Starts at 1, fully visible. The reply bar receives it, and the chevron and the byline multiply
  // their opacity by it.
  const replyBylineFade = useSharedValue(1);
  // One emitter is drawn beneath the cards and one above them. Reactions from the reply bar use
  // the lower one only.
  const behind = useRef<ReactionEmitterHandle>(null);
  const before = useRef<ReactionEmitterHandle>(null);

  const [isLeaving, setLeaving] = useState(false);
  // Locks the cards and starts the fade, but does not end the session. Nothing here sets
  // `isLeaving` back, so `finish` has to follow: from the card stack when its card has landed, or
  // from `close` when the sinking is over.
  const leave = (action: CatchUpExitKind) => {
    setLeaving(true);
    // After a swipe the fade takes a third of the time of turning a page; any other exit takes
    // `EXIT_MS`.
    dismissProgress.value = withTiming(1, { duration: action === 'swipe' ? PAGE_MS / 3 : EXIT_MS });
  };
  // Renewed at each render, so that `close` can keep its identity and still see the current state.
  // With these as dependencies, the back key listener would be removed and added again at every
  // render.
  const latest = useRef({ isLeaving, leave, finish });
  latest.current = { isLeaving, leave, finish };
  const close = useCallback(() => {
    // A second press while the cards sink starts nothing new, but gives the same answer as the
    // first.
    if (latest.current.isLeaving) return true;
    latest.current.leave('tap');
    // Looks `finish` up only when the animation ends, because renders in between may have replaced
    // it.
    const end = () => latest.current.finish('button');
    // The callback runs on the interface thread, so `finish` has to be scheduled back onto the
    // React Native thread. An animation that is cancelled reports `finished` as false, and then
    // the session is not ended from here.
    exit.value = withTiming(1, { duration: EXIT_MS }, (finished) => {
      'worklet';
      if (finished) scheduleOnRN(end);
    });
    return true;
  }, [exit]);
  // A page that a notification has opened above the cards closes first.
  useFocusEffect(useCallback(() => addBackKeyListener(close), [close]));

  // The backdrop does not follow `chromeAlpha`: it stays dark when the controls around the card
  // fade, and clears only on leaving.
  const backdrop = useAnimatedStyle(() => ({ opacity: 1 - dismissProgress.value }));
  // The bursts do the opposite: they follow `chromeAlpha` and ignore `dismissProgress`.
  const emitters = useAnimatedStyle(() => ({ opacity: chromeAlpha.value }));
  // The same product as in the chevron, so that both fade together.
  const byline = useAnimatedStyle(() => ({
    opacity: replyBylineFade.value * (1 - dismissProgress.value) * chromeAlpha.value,
  }));
  // This has to stay below all hooks, which React needs to run in the same order at every render.
  if (!activeMoment) return null;
  return (
    <Animated.View
      ref={dialog}
      exiting={FadeOut.duration(200)}
      role="dialog"
      aria-label={t('catch_up_tutorial_title')}
      style={StyleSheet.absoluteFill}
    >
      <Animated.View pointerEvents="none" style={[StyleSheet.absoluteFill, styles.backdrop, backdrop]} />
      <Animated.View pointerEvents="none" style={[StyleSheet.absoluteFill, emitters]}>
        <ReactionEmitter ref={behind} />
      </Animated.View>
      <Animated.View
        entering={FadeIn.duration(120)}
        pointerEvents="box-none"
        style={[styles.frame, { paddingTop: insets.top }]}
      >
        <Pressable
          aria-hidden
          tabIndex={-1}
          disabled={isLeaving}
          onPress={() => finish('backgroundTap')}
          style={StyleSheet.absoluteFill}
        />
        <CatchUpChevron
          motion={motion}
          replyBylineFade={replyBylineFade}
          cardSize={cardSize}
          disabled={isLeaving || replyOpen}
          onPress={close}
        />
        <View pointerEvents="box-none" style={styles.stack}>
          <CatchUpCardStack
            cards={cards}
            activeIndex={activeIndex}
            isTutorial={isTutorialActive}
            cardSize={cardSize}
            motion={motion}
            isLocked={isLeaving || replyOpen}
            accessibilityLabel={isTutorialActive ? t('catch_up_tutorial_title') : (sender?.firstName ?? '')}
            onActiveImageSettled={reportImage}
            onAdvance={advance}
            onCompleteRequested={leave}
            onCompleteLanded={finish}
            onDismiss={() => finish('vertical_drag')}
          />
          <Animated.View style={[styles.byline, byline]}>
            {cards
              .slice(activeIndex, activeIndex + 2)
              .map(
                (moment, place) =>
                  !isCatchUpTutorialMoment(moment) && (
                    <CatchUpBylineLayer
                      key={moment.canonical_uid}
                      moment={moment}
                      index={activeIndex + place}
                      advance={motion.advance}
                      isNext={place > 0}
                    />
                  ),
              )}
          </Animated.View>
        </View>
        <Animated.View pointerEvents="none" style={[StyleSheet.absoluteFill, emitters]}>
          <ReactionEmitter ref={before} />
        </Animated.View>
        <CatchUpControls
          cards={cards}
          activeIndex={activeIndex}
          activeMoment={activeMoment}
          isCelebrity={sender?.celebrity ?? false}
          motion={motion}
          isReplying={replyOpen}
          onReply={() => setReplyOpen(true)}
          onReacted={(emoji) => {
            // One reaction is split into 13 behind the cards and 7 in front, so that the pile
            // seems to stand in the midst of it.
            behind.current?.playReactions({ reactions: [emoji], from: 'bottom', perEmojiCount: 13 });
            before.current?.playReactions({ reactions: [emoji], from: 'bottom', perEmojiCount: 7 });
          }}
        />
      </Animated.View>
      <MomentReplyBar
        open={replyOpen}
        setOpen={setReplyOpen}
        name={sender?.firstName}
        profilePictureUrl={sender?.profilePictureUrl}
        moment={activeMoment}
        reactionEmitter={behind}
        replyBylineFade={replyBylineFade}
        source="catch_up"
      />
    </Animated.View>
  );
}

/**
 * The byline has a fixed height, so the cards keep their place even when a tutorial card leaves it
 * empty.
 */
const styles = StyleSheet.create({
  backdrop: { backgroundColor: colors.BLACK },
  frame: { flex: 1 },
  stack: { flex: 1, marginTop: CHEVRON_TO_STACK, alignItems: 'center', justifyContent: 'center' },
  byline: { alignSelf: 'stretch', height: BYLINE_HEIGHT, marginTop: CARD_TO_BYLINE, marginHorizontal: 20 },
});
