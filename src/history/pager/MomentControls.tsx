/*
 * Lays two bars over the same strip above the navigation bar and shows the one that fits the item
 * at the current index: activity for the user's own moment, reactions for somebody else's. Opening
 * the message input sets a flag in the history store. That flag opens the reply bar and, through
 * an effect, dims the surrounding chrome.
 */
import { type ReactNode, type RefObject, useCallback, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { useIsRemovedFromGroup } from '../../messaging/groups/GroupsProvider';
import { useMomentSender } from '../../moments/activity/useMomentSender';
import { isNonMomentHistoryCard } from '../../moments/feed/historyItems';
import { useHistoryStackProvider } from '../../moments/HistoryStackProvider';
import { MomentReplyBar } from '../../moments/reply/MomentReplyBar';
import { REACTION_BAR_HEIGHT, SendReaction } from '../../moments/reply/SendReaction';
import { useHistorySelector } from '../../moments/store/HistoryProvider';
import { TouchGate } from '../../native/TouchGate';
import { useReplyBylineFade, useReplyDimOpacity, useSetReplyOpen } from '../../navigation/HomeTabsChrome';
import { NAV_BAR_RESERVED_HEIGHT, REACTION_BAR_NAV_GAP } from '../../navigation/navBarMetrics';
import type { PlayReactionsParams, ReactionEmitterHandle } from '../../reactions/ReactionsProvider';
import { useAuthState } from '../../session/AuthProvider';
import { useDimensions } from '../../ui/useDimensions';
import { ActivityPill } from '../activity/ActivityPill';

interface Props {
  emitter: RefObject<ReactionEmitterHandle | null>;
  playReactions: (params: PlayReactionsParams) => boolean;
}

/** What people can do with the moment in view: answer a friend's, or see who answered theirs. */
export function MomentControls({ emitter, playReactions }: Props) {
  const item = useHistorySelector(({ historyItems, currentMomentIndex }) => historyItems[currentMomentIndex]);
  const replyToMomentOpen = useHistorySelector((history) => history.replyToMomentOpen);
  const setReplyToMomentOpen = useHistorySelector((history) => history.setReplyToMomentOpen);
  const { authUserId } = useAuthState();
  const { insets } = useDimensions();
  const { historyZoomStyle } = useHistoryStackProvider();
  // Becomes undefined for a card that is no moment and for an index without an item. Both bars
  // then hide and the reply bar gets no moment.
  const moment = item && !isNonMomentHistoryCard(item) ? item : undefined;
  // Without a moment the left side is undefined and would equal an undefined user id, so the bars
  // also test that there is a moment.
  const isOwn = moment?.user === authUserId;
  const openMessageInput = useCallback(() => setReplyToMomentOpen(true), [setReplyToMomentOpen]);
  const sender = useMomentSender(moment);
  // A hook has to run on every render, so a missing moment or group is passed on as null instead
  // of skipping the call.
  const replyBlocked = useIsRemovedFromGroup(moment?.group_id ?? null);
  useDimmedChrome(replyToMomentOpen);

  const bottom = insets.bottom + NAV_BAR_RESERVED_HEIGHT + REACTION_BAR_NAV_GAP;
  return (
    <>
      <Animated.View pointerEvents="box-none" style={[styles.area, { bottom }, historyZoomStyle]}>
        <Bar isShown={moment !== undefined && isOwn}>
          <ActivityPill ownMoment={isOwn ? moment : undefined} />
        </Bar>
        <Bar isShown={moment !== undefined && !isOwn}>
          {moment && (
            <SendReaction
              moment={moment}
              openMessageInput={openMessageInput}
              replyDisabled={sender?.celebrity ?? false}
              replyBlocked={replyBlocked}
              playReactions={playReactions}
            />
          )}
        </Bar>
      </Animated.View>
      <MomentReplyBar
        open={replyToMomentOpen}
        setOpen={setReplyToMomentOpen}
        name={sender?.firstName}
        profilePictureUrl={sender?.profilePictureUrl}
        moment={moment}
        reactionEmitter={emitter}
        replyBylineFade={useReplyBylineFade()}
        source="history"
      />
    </>
  );
}

/**
 * Keeps its place in the tree when hidden, which lets one bar fade out while the other fades in.
 * The gate follows isShown at once and doesn't wait for the fade, so during those 200 ms the
 * leaving bar's gate is already closed.
 */
function Bar({ isShown, children }: { isShown: boolean; children: ReactNode }) {
  // A change in the middle of a fade goes on from the opacity reached so far, without a jump.
  const fade = useAnimatedStyle(
    () => ({ opacity: withTiming(isShown ? 1 : 0, { duration: 200 }) }),
    [isShown],
  );
  return (
    <Animated.View pointerEvents="box-none" style={[styles.bar, fade]}>
      <TouchGate open={isShown} style={styles.bar}>
        {children}
      </TouchGate>
    </Animated.View>
  );
}

/** Leaves the light to the reply while somebody writes one. */
function useDimmedChrome(isReplyOpen: boolean) {
  const replyDimOpacity = useReplyDimOpacity();
  const setReplyOpen = useSetReplyOpen();
  // Also runs on mount, where a closed reply brings the opacity to 1 and reports false. The values
  // live outside this component, so other parts of the chrome can follow them.
  useEffect(() => {
    replyDimOpacity.value = withTiming(isReplyOpen ? 0.4 : 1, { duration: 100 });
    setReplyOpen(isReplyOpen);
  }, [isReplyOpen, replyDimOpacity, setReplyOpen]);
}

/**
 * The area gives the strip its height, and each bar fills it completely. That puts the two bars on
 * top of each other, so showing both at once would overlap them.
 */
const styles = StyleSheet.create({
  area: { position: 'absolute', left: 0, right: 0, height: REACTION_BAR_HEIGHT },
  bar: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
});
