import { createQueues } from '../createQueue';
import type { SqlDatabase } from './types';

interface Files {
  open: (name: string) => Promise<SqlDatabase>;
  remove: (name: string) => Promise<void>;
}

/** Whoever opens a name shares one connection. Opening and deleting wait for each other. */
export function shareDatabases({ open, remove }: Files) {
  const opened = new Map<string, Promise<SqlDatabase>>();
  const enqueue = createQueues();

  return {
    /** Opens the file of that name in the app's own folder, or makes it. */
    openDatabase(name: string): Promise<SqlDatabase> {
      const database = opened.get(name) ?? enqueue(name, () => open(name));
      opened.set(name, database);
      database.catch(() => opened.delete(name));
      return database;
    },

    /** Whoever still has it open can neither read nor write any more. */
    deleteDatabase(name: string): Promise<void> {
      const database = opened.get(name);
      opened.delete(name);
      return enqueue(name, async () => {
        await database?.then(({ close }) => close()).catch(() => {});
        await remove(name);
      });
    },
  };
}
