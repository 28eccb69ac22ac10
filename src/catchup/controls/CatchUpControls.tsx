/*
 * Draws the emoji buttons and the reply field below the photo in front and hands their taps on. An
 * emoji passes the check for a group the user was removed from, then goes to `sendReaction`, and
 * `onReacted` follows only if that returned true. The emoji buttons get callbacks whose identity
 * never changes, which find the current card through a ref that each render refills. Opacities are
 * nested and so multiply: the pile's motion outermost, then replying or removal, then what a
 * tutorial or a celebrity rules out.
 */
import { type ReactNode, useCallback, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { t } from '../../i18n/t';
import { useIsRemovedFromGroup } from '../../messaging/groups/GroupsProvider';
import { REPLY_BLOCKED_OPACITY } from '../../moments/reply/SendReaction';
import type { HistoryEntry } from '../../moments/store/historyEntry';
import { TouchGate } from '../../native/TouchGate';
import { showToast } from '../../native/toast';
import { emojiPickerSheet } from '../../reactions/picker/BrivetEmojiPicker';
import { openSheet } from '../../ui/sheets/openSheets';
import { useDimensions } from '../../ui/useDimensions';
import { isCatchUpTutorialMoment } from '../cards/cards';
import { BYLINE_TO_REACTIONS, REACTIONS_TO_REPLY, REPLY_BOTTOM_GAP } from '../cards/geometry';
import type { CardMotion } from '../cards/useCardMotion';
import { CatchUpReplyPlaceholderLayer } from './CatchUpLayers';
import { CatchUpReactions } from './CatchUpReactions';
import { CatchUpReplyComposer } from './CatchUpReplyComposer';
import { useCatchUpReactionSend } from './useCatchUpReactionSend';

const DISABLED_OPACITY = 0.2;

interface Props {
  cards: readonly HistoryEntry[];
  /**
   * The placeholders are cut from `cards` at this index, while emojis go to `activeMoment`: both
   * have to mean the same card.
   */
  activeIndex: number;
  activeMoment: HistoryEntry;
  /** Celebrities read no replies. */
  isCelebrity: boolean;
  motion: CardMotion;
  isReplying: boolean;
  onReply: () => void;
  /** An emoji is on its way to the photo's sender. */
  onReacted: (emoji: string) => void;
}

/** Answers the photo in front: with an emoji or with words. */
export function CatchUpControls({
  cards,
  activeIndex,
  activeMoment,
  isCelebrity,
  motion: { advance, dismissProgress, chromeAlpha },
  isReplying,
  onReply,
  onReacted,
}: Props) {
  const { insets } = useDimensions();
  const isTutorial = isCatchUpTutorialMoment(activeMoment);
  // A tutorial card counts as having no group, and an empty id becomes null. The hook itself still
  // runs at every render, as React demands.
  const isRemoved = useIsRemovedFromGroup((!isTutorial && activeMoment.group_id) || null);
  const sendReaction = useCatchUpReactionSend(activeMoment);
  // Gives back a function and doesn't run `act` yet: the reply field takes that function as its
  // `onPress`, while `react` calls it at once.
  const unlessRemoved = (act: () => void) => () =>
    isRemoved ? showToast(t('reply_removed_from_group')) : act();
  const react = (emoji: string) =>
    unlessRemoved(() => {
      // False means that an earlier emoji for this photo is still being sent. Then `onReacted`
      // must not run, since nothing new went out.
      if (sendReaction(emoji)) onReacted(emoji);
    })();

  // The same for every card: drawing ten buttons anew would hold up the next one on its way.
  const { canonical_uid: momentUid } = activeMoment;
  const latest = useRef({ react, isRemoved, momentUid });
  // Filled while rendering, so that a tap after the pile moved finds the new card. Without this
  // line the callbacks below would hold on to the first one for good.
  latest.current = { react, isRemoved, momentUid };
  const reactToCurrent = useCallback((emoji: string) => latest.current.react(emoji), []);
  const openPicker = useCallback(() => {
    // Read at the moment of the tap and kept by `onSelected`, to be compared with the card in
    // front once an emoji is picked. The outer variables of the same names would be those of the
    // render in which this callback was made.
    const { isRemoved, momentUid } = latest.current;
    if (isRemoved) return showToast(t('reply_removed_from_group'));
    openSheet(emojiPickerSheet, {
      onSelected(emoji) {
        // Should the photo go meanwhile, another one takes its place under the list. The emoji is not for that one.
        if (latest.current.momentUid === momentUid) reactToCurrent(emoji);
      },
    });
  }, [reactToCurrent]);

  // Follows the shared values without a new render. With `dismissProgress` at 0.25 and
  // `chromeAlpha` at 0.8 the controls show at 0.75 * 0.8 = 0.6.
  const fade = useAnimatedStyle(() => ({ opacity: (1 - dismissProgress.value) * chromeAlpha.value }));
  // Whoever was removed from the group sees the controls dimmed but can still tap them, since the
  // toast explains why nothing is sent. The placeholder holds at most two layers: with
  // `activeIndex` 3 those of cards 3 and 4, and on the last card just one. Their keys are the
  // photos' ids, so the layer of card 4 stays mounted when it becomes the one in front.
  return (
    <Animated.View style={fade}>
      <Fade to={isReplying ? 0 : isRemoved ? REPLY_BLOCKED_OPACITY : 1}>
        <TouchGate open={!isReplying}>
          {/* A tap that just misses an emoji must not put the cards away. */}
          <View style={[styles.controls, { paddingBottom: insets.bottom + REPLY_BOTTOM_GAP }]}>
            <Fade to={isTutorial ? 0.5 : 1}>
              <CatchUpReactions disabled={isTutorial} onReact={reactToCurrent} onOpenPicker={openPicker} />
            </Fade>
            <Fade to={isTutorial || isCelebrity ? DISABLED_OPACITY : 1}>
              <CatchUpReplyComposer
                disabled={isTutorial || isCelebrity}
                onPress={unlessRemoved(onReply)}
                placeholder={cards
                  .slice(activeIndex, activeIndex + 2)
                  .map((moment, place) => (
                    <CatchUpReplyPlaceholderLayer
                      key={moment.canonical_uid}
                      moment={moment}
                      index={activeIndex + place}
                      advance={advance}
                      isNext={place > 0}
                    />
                  ))}
              />
            </Fade>
          </View>
        </TouchGate>
      </Fade>
    </Animated.View>
  );
}

function Fade({ to, children }: { to: number; children: ReactNode }) {
  // `to` is a plain number and no shared value, so it has to be in the dependencies: a change of
  // it is what starts the next fade.
  const fade = useAnimatedStyle(() => ({ opacity: withTiming(to, { duration: 200 }) }), [to]);
  return <Animated.View style={fade}>{children}</Animated.View>;
}

const styles = StyleSheet.create({
  controls: { paddingTop: BYLINE_TO_REACTIONS, paddingHorizontal: 20, gap: REACTIONS_TO_REPLY },
});
