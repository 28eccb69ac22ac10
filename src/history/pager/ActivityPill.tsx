// Stand-in: it doesn't tell yet who looked and reacted.
import type { ActiveReactionsToPlay } from '../../moments/activity/ReactionReplay';

interface Props {
  /** The user's own moment that is in view, if the server has it. */
  targetMomentUid: string | null;
  activeReactionsToPlay: ActiveReactionsToPlay | null;
}

export const ActivityPill = (_: Props) => null;
