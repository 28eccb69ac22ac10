import { randomUUID } from 'expo-crypto';
import { atom, getDefaultStore, useAtomValue } from 'jotai';
import { DRAFT_GROUP_ID_PREFIX } from '../messaging/groups/createGroupsClient';
import { unsentTexts } from '../messaging/unsentTexts';

/** A group that its first text will make. */
export interface DraftGroup {
  draftId: string;
  /** All members but the user. */
  userUids: readonly string[];
  /** Null for a group that is called after its members. */
  name: string | null;
  isEditingName: boolean;
  isCreateInFlight: boolean;
  /** Set once the server has the group. */
  createdGroupId: string | null;
}

const store = getDefaultStore();
const draftGroupAtom = atom<DraftGroup | null>(null);

export const useDraftGroup = () => useAtomValue(draftGroupAtom);
/** For callbacks. */
export const getDraftGroup = () => store.get(draftGroupAtom);

export function startDraftGroup(
  userUids: readonly string[],
  { uid, friends }: { uid: string; friends: Readonly<Record<string, unknown>> },
) {
  const isForThem = (users: readonly string[]) =>
    userUids.every((user) => users.includes(user)) &&
    users.every((user) => userUids.includes(user) || !(user in friends));
  // The first text to these people may have been refused after the app had closed: it comes back into the input.
  const refused = unsentTexts
    .list(uid)
    .find(({ isRefused, newGroup }) => isRefused && newGroup && isForThem(newGroup.users));
  store.set(draftGroupAtom, {
    draftId: refused?.chat.id ?? `${DRAFT_GROUP_ID_PREFIX}${randomUUID()}`,
    userUids,
    name: refused?.newGroup?.name ?? null,
    isEditingName: false,
    isCreateInFlight: false,
    createdGroupId: null,
  });
}

export const changeDraftGroup = (change: Partial<DraftGroup>) =>
  store.set(draftGroupAtom, (draft) => draft && { ...draft, ...change });

/** Its screen has gone. A later one may be showing another draft already. */
export const clearDraftGroup = (draftId: string) =>
  store.set(draftGroupAtom, (draft) => (draft?.draftId === draftId ? null : draft));
