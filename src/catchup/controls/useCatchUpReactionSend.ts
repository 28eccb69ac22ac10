import { useRef } from 'react';
import { logger } from '../../core/logger';
import { reactToMoment } from '../../moments/reply/reactToMoment';
import type { HistoryEntry } from '../../moments/store/historyEntry';
import { getCurrentUser } from '../../native/auth';
import { logSentReaction } from '../../telemetry/events/moments';

/** Sends an emoji for a card's photo. False while the last one for it is still on its way. */
export function useCatchUpReactionSend({ canonical_uid: momentUid, user, group_id: group }: HistoryEntry) {
  const sending = useRef<string>(undefined);
  return (emoji: string): boolean => {
    if (sending.current === momentUid) return false;
    const origin = group ? 'group_history' : 'friend';
    logSentReaction(emoji, 'quick_picker', 0, momentUid, origin, group, 'catch_up');
    if (user === getCurrentUser()?.uid) return true;
    sending.current = momentUid;
    reactToMoment({ moment_uid: momentUid, owner_uid: user, reaction: emoji })
      .catch((cause) =>
        logger.error(new Error('Failed to send Catch-Up reaction', { cause }), 'useCatchUpReactionSend'),
      )
      .finally(() => {
        if (sending.current === momentUid) sending.current = undefined;
      });
    return true;
  };
}
