import { useEffect, useMemo, useState } from 'react';
import { useAuthState } from '../../session/AuthProvider';
import { followReactions, type MomentReaction } from './followReactions';
import { useMomentViews } from './useMomentViews';

interface Input {
  momentUid: string | null | undefined;
  /** Only one's own moments have an activity that one may see. */
  isEnabled: boolean;
  isInView: boolean;
}

interface Followed {
  momentUid?: string;
  reactions: readonly MomentReaction[];
}

const nothing: Followed = { reactions: [] };

/** What others did with a moment of the user's own: their reactions, and who just looked. */
export function useMomentActivity({ momentUid, isEnabled, isInView }: Input) {
  const { authUserId } = useAuthState();
  const [followed, setFollowed] = useState(nothing);
  const { views } = useMomentViews({ momentId: momentUid, isEnabled, isInView });

  useEffect(() => {
    if (!isEnabled || !momentUid) return;
    return followReactions(momentUid, (reactions) => {
      const fromOthers = reactions.filter(({ senderUid }) => senderUid !== authUserId);
      setFollowed((last) => ({
        momentUid,
        reactions: last.momentUid === momentUid ? addNew(last.reactions, fromOthers) : fromOthers,
      }));
    });
  }, [momentUid, isEnabled, authUserId]);

  const isKnown = followed.momentUid === momentUid;
  const { reactions } = isKnown ? followed : nothing;
  const activity = useMemo(() => {
    const hasReacted = new Set(reactions.map(({ senderUid }) => senderUid));
    const onlyLooked = views.filter(({ userId }) => !hasReacted.has(userId));
    return {
      reactions,
      /** Those that the user had seen when the moment came into view. */
      viewedReactionIds: reactions.filter(({ viewedAt }) => viewedAt).map(({ id }) => id),
      allActivities: [...reactions, ...onlyLooked.map(({ userId }) => ({ senderUid: userId }))],
    };
  }, [reactions, views]);
  return { ...activity, isLoading: isInView && !isKnown };
}

/** A reaction stays as it was first seen, or the marks of what was just played would change the list again. */
function addNew(held: readonly MomentReaction[], reactions: MomentReaction[]) {
  const added = reactions.filter(({ id }) => !held.some((reaction) => reaction.id === id));
  return added.length > 0 ? [...held, ...added] : held;
}
