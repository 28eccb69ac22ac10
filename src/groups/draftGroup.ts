import { randomUUID } from 'expo-crypto';
import { atom, getDefaultStore, useAtomValue } from 'jotai';
import { halfWrittenTexts } from '../messaging/composer/halfWrittenTexts';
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
  // The first text to these people may have been refused, or left half written: it comes back into the input.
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

/**
 * Keeps the words in a draft's input as if they had been refused, until there is a draft for the same people again. The
 * server may have made the group of a former try: it only knows the next one by the same id.
 */
export function putBackFirstText(uid: string) {
  const draft = getDraftGroup();
  if (!draft || draft.createdGroupId) return;
  const { draftId, name, userUids } = draft;
  const chat = { kind: 'group', id: draftId } as const;
  const text = halfWrittenTexts.get(uid, chat);
  if (!text.trim()) return;
  halfWrittenTexts.set(uid, chat, '');
  const newGroup = { name, users: [...userUids] };
  unsentTexts.add(uid, {
    clientToken: draftId,
    chat,
    text,
    writtenAt: Date.now(),
    newGroup,
    isRefused: true,
  });
}

/** Its screen has gone. A later one may be showing another draft already. */
export function clearDraftGroup(draftId: string, uid: string) {
  if (getDraftGroup()?.draftId !== draftId) return;
  putBackFirstText(uid);
  store.set(draftGroupAtom, null);
}
