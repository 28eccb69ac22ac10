import { unkeptTexts } from '../../core/stores/unsentList';
import type { Chat } from '../unsentTexts';

const keyOf = (uid: string, { kind, id }: Chat) => `half_written_${kind}_${id}_${uid}`;
const listeners = new Set<() => void>();

/** What somebody is writing in each chat. It waits there while the app runs, also when they are led elsewhere. */
export const halfWrittenTexts = {
  get: (uid: string, chat: Chat) => unkeptTexts.get(keyOf(uid, chat)) ?? '',

  set(uid: string, chat: Chat, text: string) {
    if (text) unkeptTexts.set(keyOf(uid, chat), text);
    else unkeptTexts.delete(keyOf(uid, chat));
    for (const listener of listeners) listener();
  },

  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
};
