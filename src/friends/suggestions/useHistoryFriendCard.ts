// Stand-in: nobody is suggested, and so the history has no card for it.

import type { PhoneContact } from '../../people/contacts/phoneContact';
import type { User } from '../../people/users';

/** The page of the history that suggests friends. */
export interface HistoryFriendCardState {
  show: boolean;
  suggestions: readonly (PhoneContact | User)[];
  /** With how many of the user's friends somebody suggested is friends. */
  fofCountByUid: Readonly<Record<string, number>>;
  hideMutualCount: boolean;
  /** To be called once somebody has seen the card, which then stays as it is. */
  onViewedCard: () => void;
}

export const noHistoryFriendCard: HistoryFriendCardState = {
  show: false,
  suggestions: [],
  fofCountByUid: {},
  hideMutualCount: false,
  onViewedCard: () => {},
};

export const useHistoryFriendCard = () => noHistoryFriendCard;
