/*
 * Holds a single session, made when documents are first needed and replaced when the user changes.
 * `endUnless` is the one place that ends it, called by the sign-in watcher and by each request for
 * the session.
 */
import { getCurrentUser, onAuthStateChanged } from '../../auth';
import { connectDocuments } from './connection';
import { type DeviceCopy, openDeviceCopy } from './deviceCopy';
import { documentError } from './documentError';

interface Session {
  uid: string;
  connection: ReturnType<typeof connectDocuments>;
  copy: DeviceCopy;
}

let session: Session | undefined;
let isWatching = false;

/** Socket and device copy of the signed-in user; both end with the sign-out. */
export function currentSession(): Session {
  const uid = getCurrentUser()?.uid;
  if (uid === undefined)
    throw documentError('permission-denied', 'Documents can only be read while signed in.');
  if (!isWatching) {
    isWatching = true;
    onAuthStateChanged((user) => endUnless(user?.uid));
  }
  // Checked here too, so a new user never gets the old session, even if the watcher hasn't been
  // told yet.
  endUnless(uid);
  session ??= {
    uid,
    connection: connectDocuments(),
    copy: openDeviceCopy(uid),
  };
  return session;
}

function endUnless(uid: string | undefined) {
  if (!session || session.uid === uid) return;
  session.connection.close();
  session.copy.clear();
  session = undefined;
}
