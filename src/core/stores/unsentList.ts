import type { z } from 'zod';
import { logger } from '../logger';
import { listOf } from '../records';
import { cacheMMKV, unsentListKey } from './cache';
import { keepValue } from './keepValue';

/** What lasts only until the app ends, as what a full phone had no room for. Each key ends with its owner's uid. */
export const unkeptTexts = new Map<string, string>();
export function forgetUnkeptTexts({ exceptOf }: { exceptOf?: string } = {}) {
  for (const key of unkeptTexts.keys())
    if (!exceptOf || !key.endsWith(`_${exceptOf}`)) unkeptTexts.delete(key);
}

/**
 * What each user made and the server doesn't have yet, which nobody could get again. It outlives the app's end, on a
 * full phone it lasts for as long as the app runs. A sign-out clears it. When the server ended the session, it waits
 * until its owner returns, and goes when somebody else signs in.
 *
 *     const unsentWeeks = createUnsentList('weeks', WeekSchema);
 *     unsentWeeks.change(uid, (weeks) => [...weeks, week]);
 */
export function createUnsentList<Schema extends z.ZodType>(name: string, schema: Schema) {
  type List = readonly z.output<Schema>[];
  const ListSchema = listOf(schema, `unsent ${name}`);
  const listeners = new Set<() => void>();

  function read(uid: string): List {
    const key = unsentListKey(name, uid);
    try {
      return ListSchema.parse(JSON.parse(unkeptTexts.get(key) ?? cacheMMKV.getString(key) ?? '[]'));
    } catch (cause) {
      logger.error(new Error(`The unsent ${name} can not be read`, { cause }));
      return [];
    }
  }

  return {
    read,

    change(uid: string, edit: (list: List) => List) {
      const list = read(uid);
      const edited = edit(list);
      // Also when a late answer comes after a sign-out, which has left nothing.
      if (list.length === 0 && edited.length === 0) return;
      const [key, text] = [unsentListKey(name, uid), JSON.stringify(edited)];
      keepValue(cacheMMKV, key, text);
      if (cacheMMKV.getString(key) === text) unkeptTexts.delete(key);
      else unkeptTexts.set(key, text);
      for (const listener of listeners) listener();
    },

    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
  };
}
