import { type ReactNode, useEffect, useMemo, useState } from 'react';
import { createContextWithSelector } from '../../core/createContextWithSelector';
import { listen } from '../../core/listen';
import { logger } from '../../core/logger';
import { MMKVStorage } from '../../core/MMKVStorage';
import { blockedUsersCollection } from '../../core/paths';
import { useUserId } from '../../session/SignedIn';

export interface BlockedUser {
  uid: string;
  firstName: string;
  lastName: string;
  phone?: string;
}

interface BlockedUserDoc {
  first_name: string;
  last_name: string;
  phone?: string;
}

interface BlockedUsers {
  blockedUsers: readonly BlockedUser[];
  /** Whether a list is known, from this phone or from the server. */
  loaded: boolean;
}

const { Provider, useContextSelector, useContextValue } = createContextWithSelector<BlockedUsers>({
  blockedUsers: [],
  loaded: false,
});

export const useBlockedUsers = useContextValue;
export const useBlockedUsersSelector = useContextSelector;

export const mapBlockedUser = (
  { first_name, last_name, phone }: BlockedUserDoc,
  uid: string,
): BlockedUser => ({
  uid,
  firstName: first_name,
  lastName: last_name,
  phone,
});

export function BlockedUsersProvider({ children }: { children: ReactNode }) {
  const uid = useUserId();
  const [blocked, setBlocked] = useState(() => MMKVStorage.cache.getBlockedUsers<BlockedUser>(uid));

  useEffect(() => {
    return listen(
      blockedUsersCollection<BlockedUserDoc>(uid),
      {},
      ({ docs }) => {
        const named = docs.filter((doc) => doc.data().first_name || doc.data().last_name);
        const users = named.map((doc) => mapBlockedUser(doc.data(), doc.id));
        MMKVStorage.cache.setBlockedUsers(uid, users);
        setBlocked(users);
      },
      (cause) => {
        const code = cause.code ? `. Code: ${cause.code}` : '';
        logger.error(new Error(`Blocked users onSnapshot error${code}`, { cause }));
      },
    );
  }, [uid]);

  const value = useMemo(() => ({ blockedUsers: blocked ?? [], loaded: blocked !== null }), [blocked]);
  return <Provider value={value}>{children}</Provider>;
}
