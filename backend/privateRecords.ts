/*
 * Turns the document store into a small typed collection addressed by plain ids. Each read or
 * write builds the path `name/id` and passes the private database along, so callers can't leave
 * either out.
 */
import type { DocumentStore } from './documents/store';

const DATABASE = 'private';

/** What the backend keeps for itself: one collection in a database that no phone may read. */
export function privateRecords<T extends object>(documents: DocumentStore, name: string) {
  const pathOf = (id: string) => `${name}/${id}`;
  return {
    get: (id: string) => documents.get<T>(pathOf(id), DATABASE),
    list: () => documents.list<T>(name, DATABASE),
    set: (id: string, record: T) => documents.set(pathOf(id), record, DATABASE),
    update: (id: string, fields: Partial<T>) => documents.update(pathOf(id), fields, DATABASE),
    delete: (id: string) => documents.delete(pathOf(id), DATABASE),
    onChange: (listener: (id: string) => void) =>
      documents.onChange(({ database, collection, id }) => {
        // Without both checks, a change to a collection of the same name in another database would
        // wake the listener.
        if (database === DATABASE && collection === name) listener(id);
      }),
  };
}
