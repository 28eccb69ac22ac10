import { useCallback, useEffect, useRef, useState } from 'react';
import { delay } from '../../core/async';
import { ServerRefusal, serverFunction } from '../../core/serverFunction';
import { useBlockedUsers } from '../../friends/blocked/BlockedUsersProvider';
import { useFriends } from '../../friends/FriendsProvider';
import type { FriendSuggestion } from '../../friends/suggestions/friendSuggestion';
import { searchByName } from '../../friends/suggestions/rankSuggestions';
import { getCurrentUser } from '../../native/auth';
import { captureException } from '../../native/sentry';
import { safeParseUser } from '../../people/checkUsers';
import { useContacts } from '../../people/contacts/ContactsProvider';
import * as contract from '../../people/contract';
import type { User } from '../../people/users';

/** The server is asked once for each text that rests this long. */
const PAUSE = 450;

const getUserByUsername = serverFunction('getUserByUsername', contract.getUserByUsername);

interface Search {
  query: string;
  /** Those of the last text that was looked up, while the next one is typed. */
  results: readonly FriendSuggestion[];
  loading: boolean;
}

const NO_SEARCH: Search = { query: '', results: [], loading: false };

/** Finds people in the address book by name, and one by their full username; no celebrity during the sign-up. */
export function useSearch(onboarding: boolean) {
  const [search, setSearch] = useState(NO_SEARCH);
  const { contacts } = useContacts();
  const { friends, outgoingFriendRequests } = useFriends();
  const { blockedUsers } = useBlockedUsers();
  const known = useRef({ contacts, friends, outgoingFriendRequests, blockedUsers });
  known.current = { contacts, friends, outgoingFriendRequests, blockedUsers };

  const { query } = search;
  useEffect(() => {
    if (!query) return;
    let isOutdated = false;
    const lookUp = async () => {
      await delay(PAUSE);
      if (isOutdated) return;
      // People are told usernames with an "@" before them.
      const name = query.replace(/^\s*@/, '');
      const user = await findUser(name);
      if (isOutdated) return;
      const { contacts, friends, outgoingFriendRequests, blockedUsers } = known.current;
      const self = getCurrentUser();
      const added = [...Object.values(friends), ...outgoingFriendRequests, ...blockedUsers];
      const excluded = new Set([
        self?.uid,
        self?.phoneNumber,
        ...added.flatMap(({ uid, phone }) => [uid, phone]),
      ]);
      const others = searchByName(contacts, name).filter(
        ({ number }) => !excluded.has(number) && number !== user?.phone,
      );
      const isNew = user && !excluded.has(user.uid) && !(onboarding && user.celebrity);
      setSearch({ query, results: isNew ? [user, ...others] : others, loading: false });
    };
    lookUp();
    return () => {
      isOutdated = true;
    };
  }, [query, onboarding]);

  const setQuery = useCallback(
    (text: string) =>
      setSearch((current) => {
        // Keyboards also report a text that is as it was, and nothing would be looked up for it.
        if (text === current.query) return current;
        return text ? { query: text, results: current.results, loading: true } : NO_SEARCH;
      }),
    [],
  );
  return { ...search, setQuery };
}

async function findUser(username: string): Promise<User | undefined> {
  try {
    return safeParseUser(await getUserByUsername({ username }), 'getUserByUsername');
  } catch (error) {
    if (!(error instanceof ServerRefusal)) captureException(error);
    return undefined;
  }
}
