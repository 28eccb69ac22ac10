/** Stands in `selectedFriends`, alone, for sending to everyone. */
export const ALL_FRIENDS = '__ALL_FRIENDS__';

/** Whom a photo goes to: all friends, some of them, or one group. Both are empty while it is nobody. */
export interface Recipients {
  /** `ALL_FRIENDS` alone, or the chosen friends' uids. */
  selectedFriends: string[];
  selectedGroupId: string | null;
}

export const everyone: Recipients = { selectedFriends: [ALL_FRIENDS], selectedGroupId: null };

/** Chooses what is pressed, or gives it up. Whoever picks a friend no longer sends to everyone. */
export function pressRecipient({ selectedFriends }: Recipients, id: string): Recipients {
  const others = selectedFriends.filter((uid) => uid !== id && uid !== ALL_FRIENDS);
  if (selectedFriends.includes(id)) return { selectedFriends: others, selectedGroupId: null };
  return { selectedFriends: id === ALL_FRIENDS ? [ALL_FRIENDS] : [...others, id], selectedGroupId: null };
}

/** Chooses one group in place of everybody else, or gives it up. */
export const pressGroup = ({ selectedGroupId }: Recipients, id: string): Recipients => ({
  selectedFriends: [],
  selectedGroupId: selectedGroupId === id ? null : id,
});

/** The friends to send to by name; nobody for everyone and for a group. */
export const getRecipientUids = ({ selectedFriends }: Recipients) =>
  selectedFriends.filter((uid) => uid !== ALL_FRIENDS);

export const hasNoRecipient = ({ selectedFriends, selectedGroupId }: Recipients) =>
  selectedFriends.length === 0 && selectedGroupId === null;
