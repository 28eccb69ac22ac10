// Stand-in: it offers nobody, so every photo goes to all friends.
export interface HomeFriendsListProps {
  /** `ALL_FRIENDS` alone, the chosen friends' uids, or nobody. */
  selectedFriends: string[];
  selectedGroupId: string | null;
  setSelectedFriends(friends: string[]): void;
  setSelectedGroupId(id: string | null): void;
}

export const HomeFriendsList = (_props: HomeFriendsListProps) => null;
