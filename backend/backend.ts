import { createAccounts } from './accounts';
import { createAttemptLimit } from './attemptLimit';
import { fromJson, toJson } from './documents/json';
import { createDocumentStore, type DocumentStore } from './documents/store';
import { createFileStorage } from './fileStorage';
import { createGroupSockets } from './groupSockets';
import { createOutages } from './outages';
import { createOutbox } from './outbox';
import { createPhoneCodes } from './phoneCodes';
import { privateRecords } from './privateRecords';
import { createPushes } from './pushes';
import { createRemoteConfig } from './remoteConfig';
import { createSessions } from './sessions';

export type Backend = ReturnType<typeof openBackend>;

/** The backend, for what somebody who is signed in asks of it. */
export type Caller = Backend & { uid: string };

/** All that the backend knows and can do, kept in one folder. `url` is where it can be reached. */
export function openBackend({ folder, url }: { folder: string; url: string }) {
  const documents = createDocumentStore({ folder });
  followAddress(documents, url);
  const accounts = createAccounts(documents);
  const outbox = createOutbox(documents);
  const files = createFileStorage({ documents, folder, url });
  return {
    url,
    documents,
    accounts,
    outbox,
    files,
    sessions: createSessions(documents, accounts),
    passwordAttempts: createAttemptLimit({ most: 10, pauseMs: 5 * 60 * 1000 }),
    phoneCodes: createPhoneCodes(documents, outbox),
    remoteConfig: createRemoteConfig(documents, url),
    pushes: createPushes(documents, outbox),
    groupSockets: createGroupSockets(),
    outages: createOutages(),

    clear() {
      files.clear();
      for (const { path, database } of documents.all()) documents.delete(path, database);
      followAddress(documents, url);
    },
  };
}

/** Documents hold the full addresses of pictures, which change when the backend moves to another port. */
function followAddress(documents: DocumentStore, url: string) {
  const settings = privateRecords<{ url: string }>(documents, 'settings');
  const former = settings.get('address')?.url;
  if (former === url) return;
  settings.set('address', { url });
  if (former === undefined) return;
  for (const { path, data, database } of documents.all()) {
    const text = toJson(data);
    const moved = text.replaceAll(`${former}/`, `${url}/`);
    if (moved !== text) documents.set(path, fromJson(moved) as object, database);
  }
}
