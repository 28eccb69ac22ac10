/*
 * Provides the list of people whom the user has blocked. The first draw takes the list stored on
 * the phone, then a listener replaces it with each snapshot from the server and stores that for
 * the next start. Stored and server data have different field names, so each has its own schema,
 * with the same leniency for names and numbers.
 */
import { type ReactNode, useEffect, useMemo, useState } from 'react';
import { z } from 'zod';
import { createContextWithSelector } from '../../core/createContextWithSelector';
import { listen } from '../../core/listen';
import { logger } from '../../core/logger';
import { MMKVStorage } from '../../core/MMKVStorage';
import { blockedUsersCollection } from '../../core/paths';
import { listOf, orNothing } from '../../core/records';
import { useUserId } from '../../session/SignedIn';

/** A damaged name is an empty one: its owner stays blocked, and can be unblocked. */
const name = orNothing(z.string(), 'the name of a blocked person').transform((text) => text ?? '');
const phone = orNothing(z.string(), 'the number of a blocked person');

const BlockedUserDocSchema = z.object({ first_name: name, last_name: name, phone });
const BlockedUserSchema = z.object({ uid: z.string(), firstName: name, lastName: name, phone });
export type BlockedUser = z.output<typeof BlockedUserSchema>;

/**
 * Null stays apart from an empty list: it means that no list is known yet.
 */
const StoredUsersSchema = listOf(BlockedUserSchema, 'a blocked person').nullable();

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

/**
 * A document with first_name 'Ann' and last_name 5 gives firstName 'Ann' and an empty lastName.
 */
export function mapBlockedUser(data: object, uid: string): BlockedUser {
  const { first_name, last_name, phone } = BlockedUserDocSchema.parse(data);
  return { uid, firstName: first_name, lastName: last_name, phone };
}

export function BlockedUsersProvider({ children }: { children: ReactNode }) {
  const uid = useUserId();
  // Read in the initializer, so once per mount and before the first draw.
  const [blocked, setBlocked] = useState(() =>
    StoredUsersSchema.parse(MMKVStorage.cache.getBlockedUsers(uid)),
  );

  useEffect(() => {
    return listen(
      blockedUsersCollection<{ first_name?: unknown; last_name?: unknown }>(uid),
      {},
      ({ docs }) => {
        // Entries without any name are left out. This tests the raw data, because mapping turns a
        // damaged name into an empty one, and its owner would be dropped here.
        const named = docs.filter((doc) => doc.data().first_name || doc.data().last_name);
        const users = named.map((doc) => mapBlockedUser(doc.data(), doc.id));
        MMKVStorage.cache.setBlockedUsers(uid, users);
        setBlocked(users);
      },
      (cause) => {
        // The last known list stays in place; an error is only logged.
        const code = cause.code ? `. Code: ${cause.code}` : '';
        logger.error(new Error(`Blocked users onSnapshot error${code}`, { cause }));
      },
    );
  }, [uid]);

  // Null gives an empty list with loaded false, while a known empty list gives loaded true.
  const value = useMemo(() => ({ blockedUsers: blocked ?? [], loaded: blocked !== null }), [blocked]);
  return <Provider value={value}>{children}</Provider>;
}
