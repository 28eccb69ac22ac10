import { useMemo, useState } from 'react';
import type { User } from '../../people/users';

/** Everybody where they first stood, as a finger may be on its way to them. Who comes later comes last. */
export function useKeptOrder(users: readonly User[]): readonly User[] {
  const [places] = useState(() => new Map<string, number>());
  return useMemo(() => {
    for (const { uid } of users) if (!places.has(uid)) places.set(uid, places.size);
    const placeOf = ({ uid }: User) => places.get(uid) ?? 0;
    return [...users].sort((a, b) => placeOf(a) - placeOf(b));
  }, [users, places]);
}
