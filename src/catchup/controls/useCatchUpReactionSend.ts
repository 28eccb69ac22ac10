import { useHistorySelector } from '../../moments/store/HistoryProvider';
import type { HistoryEntry } from '../../moments/store/historyEntry';
import { getCurrentUser } from '../../native/auth';
import { logSentReaction } from '../../telemetry/events/moments';

/** Sends an emoji for a card's photo. False while the server is being asked to take the last one. */
export function useCatchUpReactionSend({ canonical_uid: momentUid, user, group_id: group }: HistoryEntry) {
  const { send, isSending } = useHistorySelector((history) => history.reactionSender);
  return (emoji: string): boolean => {
    if (isSending(momentUid)) return false;
    const origin = group ? 'group_history' : 'friend';
    logSentReaction(emoji, 'quick_picker', 0, momentUid, origin, group, 'catch_up');
    if (user !== getCurrentUser()?.uid) send({ momentUid, ownerUid: user, emoji, intensity: 0 });
    return true;
  };
}
