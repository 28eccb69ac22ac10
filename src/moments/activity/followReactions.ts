import { listen } from '../../core/listen';
import { logDocumentFailure } from '../../core/logDocumentFailure';
import { reactionsCollection } from '../../core/paths';
import type { Timestamp } from '../../native/documents';

/** An emoji that somebody sent for a moment. */
export interface MomentReaction {
  id: string;
  emoji: string;
  senderUid: string;
  /** How long it was held, 0 to 1. */
  intensity: number;
  createdAt: Timestamp;
  /** Set once the moment's sender has seen it. */
  viewedAt?: Timestamp;
}

interface ReactionDocument {
  string: string;
  user: string;
  intensity?: number;
  createdAt: Timestamp;
  viewed_at?: Timestamp;
}

/** Reports all reactions to a moment, now and whenever one is added. */
export const followReactions = (momentUid: string, report: (reactions: MomentReaction[]) => void) =>
  listen(
    reactionsCollection<ReactionDocument>(momentUid),
    {},
    ({ docs }) =>
      report(
        docs.map((reaction) => {
          const { string, user, intensity = 0, createdAt, viewed_at } = reaction.data();
          return {
            id: reaction.id,
            emoji: string,
            senderUid: user,
            intensity,
            createdAt,
            viewedAt: viewed_at,
          };
        }),
      ),
    (error) => logDocumentFailure('Reactions onSnapshot error.', error),
  );
