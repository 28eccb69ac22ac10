import { momentEntriesIn } from '../momentEntries';
import type { DocumentStore } from './store';

/**
 * Who may read a document or a collection. People read what is theirs, the reactions to a moment they
 * may still see, and the messages of a conversation they are in. Nobody writes: only server functions do.
 */
export function mayRead(documents: DocumentStore, uid: string, path: string, database?: string): boolean {
  const [root, id, child] = path.split('/');
  if (!id) return false;
  if (database === 'brivet') return root === 'history' && id === uid;
  if (database !== undefined) return false;
  if (root === 'users') return id === uid;
  if (root === 'moments' && child === 'reactions') {
    return momentEntriesIn(documents).getVisibleEntry(uid, id) !== undefined;
  }
  if (root === 'conversations' && child === 'messages') {
    return documents.get(`users/${uid}/conversations/${id}`) !== undefined;
  }
  return false;
}
