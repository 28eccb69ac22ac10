import { useEffect, useRef, useState } from 'react';
import { type PlayReactionsParams, useReactions } from '../../reactions/ReactionsProvider';
import { logViewedReactions } from '../../telemetry/events/moments';
import type { FriendFilterEntry } from '../feed/friendFilter';
import type { MomentReaction } from './followReactions';
import { markReactionAsViewed } from './markReactionAsViewed';
import { useMomentActivity } from './useMomentActivity';

/** What flies over a moment right now. */
export interface ActiveReactionsToPlay {
  /** The moment. */
  uid: string;
  reactions: readonly MomentReaction[];
}

interface Props {
  momentUid: string;
  isInView: boolean;
  /** Whose reactions count: nobody's who is hidden or no friend any more. */
  friends: readonly FriendFilterEntry[];
  /** False when something else is being played. */
  playReactions: (params: PlayReactionsParams) => boolean;
  setActiveReactionsToPlay: (active: ActiveReactionsToPlay | null) => void;
}

/** Plays once, over a photo of the user's own, what friends have sent for it since they last looked. */
export function ReactionReplay({
  momentUid,
  isInView,
  friends,
  playReactions,
  setActiveReactionsToPlay,
}: Props) {
  const { reactions, viewedReactionIds } = useMomentActivity({ momentUid, isEnabled: isInView, isInView });
  const { animationPlaying, didOpenReactionFromNotification, setDidOpenReactionFromNotification } =
    useReactions((reactions) => reactions);
  /** The server hears of them a little later. */
  const playedIds = useRef(new Set<string>());
  const [lastPlayed, setLastPlayed] = useState<readonly MomentReaction[]>([]);

  useEffect(() => {
    if (!isInView || animationPlaying) return;
    const unseen = reactions.filter(
      ({ id, senderUid }) =>
        !viewedReactionIds.includes(id) &&
        !playedIds.current.has(id) &&
        friends.some(({ uid }) => uid === senderUid),
    );
    if (unseen.length === 0) return setLastPlayed((last) => (last.length > 0 ? [] : last));
    const started = playReactions({
      reactions: [...new Set(unseen.map(({ emoji }) => emoji))],
      from: 'top',
      intensity: Math.max(...unseen.map(({ intensity }) => intensity)),
    });
    if (!started) return;
    setLastPlayed(unseen);
    logViewedReactions(momentUid, unseen.length, didOpenReactionFromNotification ?? false);
    setDidOpenReactionFromNotification(false);
    for (const { id } of unseen) {
      playedIds.current.add(id);
      // One that doesn't get through is played once more another time.
      markReactionAsViewed({ moment_uid: momentUid, reaction_uid: id }).catch(() => {});
    }
  }, [
    isInView,
    animationPlaying,
    reactions,
    viewedReactionIds,
    friends,
    playReactions,
    momentUid,
    didOpenReactionFromNotification,
    setDidOpenReactionFromNotification,
  ]);

  useEffect(() => {
    if (!isInView) return;
    setActiveReactionsToPlay({ uid: momentUid, reactions: lastPlayed });
    return () => setActiveReactionsToPlay(null);
  }, [isInView, momentUid, lastPlayed, setActiveReactionsToPlay]);
  return null;
}
