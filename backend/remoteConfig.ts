import type { DocumentStore } from './documents/store';
import { privateRecords } from './privateRecords';
import { remoteValues } from './remoteValues';

/** What the app gets as remote values: those of `remoteValues.ts`, and over them those set at run time. */
export function createRemoteConfig(documents: DocumentStore, url: string) {
  const records = privateRecords<{ text: string }>(documents, 'remoteValues');
  return {
    values(): Record<string, string> {
      const served = Object.entries(remoteValues({ url })).map(([key, value]) => [key, toText(value)]);
      const set = records.list().map(({ id, data }) => [id, data.text]);
      return Object.fromEntries([...served, ...set]);
    },

    /** Takes a text, a number, a flag or a JSON value; null brings the first value back. */
    set(key: string, value: unknown) {
      if (value === null) records.delete(key);
      else records.set(key, { text: toText(value) });
    },
  };
}

const toText = (value: unknown) => (typeof value === 'string' ? value : JSON.stringify(value));
