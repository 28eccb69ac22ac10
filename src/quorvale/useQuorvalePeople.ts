import { useFriends } from '../friends/FriendsProvider';
import { useUserProfiles } from '../people/useUserProfiles';
import { useCurrentUser } from '../session/CurrentUserProvider';

/** Who wrote or felt something: the user, friends, and friends of the author, who are fetched. */
export function useQuorvalePeople(uids: readonly string[]) {
  const { currentUser } = useCurrentUser();
  const { friends } = useFriends();
  const strangers = [...new Set(uids)].filter((uid) => uid !== currentUser?.uid && !(uid in friends));
  const { usersById } = useUserProfiles(strangers);
  return (uid: string) => (uid === currentUser?.uid ? currentUser : (friends[uid] ?? usersById[uid]));
}
