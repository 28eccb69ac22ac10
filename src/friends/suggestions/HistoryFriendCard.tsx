// Stand-in: it draws nothing, since no history shows it yet.
import type { HistoryFriendCardState } from './useHistoryFriendCard';

type Props = Pick<HistoryFriendCardState, 'suggestions' | 'fofCountByUid' | 'hideMutualCount'>;

export const HistoryFriendCard = (_: Props) => null;
