import { listen } from '../../core/listen';
import { logDocumentFailure } from '../../core/logDocumentFailure';
import { messageDocument, messagesCollection } from '../../core/paths';
import {
  endAt,
  getDoc,
  getDocs,
  limit,
  orderBy,
  type QueryConstraint,
  type QuerySnapshot,
  query,
  startAfter,
  Timestamp,
} from '../../native/documents';
import { type NewestMessages, PAGE_SIZE } from './chatHistory';
import { type ChatMessage, toMessage } from './chatMessage';

const queryMessages = (conversationUid: string, ...bounds: QueryConstraint[]) =>
  query(messagesCollection(conversationUid), orderBy('created_at', 'desc'), ...bounds);

const readPage = ({ docs }: QuerySnapshot) => ({
  messages: docs.flatMap((document) => toMessage(document) ?? []),
  reachedOldest: docs.length < PAGE_SIZE,
});

/** The page behind a message. */
export async function fetchOlderMessages(conversationUid: string, { createdAt }: ChatMessage) {
  const behind = startAfter(Timestamp.fromMillis(createdAt));
  // The phone's own copy has gaps, which would be taken for the whole truth from then on.
  return readPage(
    await getDocs(queryMessages(conversationUid, behind, limit(PAGE_SIZE)), { source: 'server' }),
  );
}

const readFromServer = (conversationUid: string, messageUid: string) =>
  getDoc(messageDocument(conversationUid, messageUid), { source: 'server' });

export const isAtServer = async (conversationUid: string, messageUid: string) =>
  (await readFromServer(conversationUid, messageUid)).exists();

/** With what somebody reacts to a message by now; null for nothing. */
export async function readEmojiOf(sender: string, conversationUid: string, messageUid: string) {
  const document = await readFromServer(conversationUid, messageUid);
  const record = document.data();
  const message = record && toMessage({ id: messageUid, data: () => record });
  return message?.reactions.find((reaction) => reaction.sender === sender)?.emoji ?? null;
}

interface Shown {
  getMessages: () => readonly ChatMessage[];
  /** Tells whenever they may have changed. */
  subscribe: (listener: () => void) => () => void;
}

/** Reports the newest messages, and all older ones that are shown, as they are on the server. Returns the way to stop. */
export function followMessages(
  conversationUid: string,
  shown: Shown,
  report: (newest: NewestMessages) => void,
): () => void {
  /** Missing while the newest page is all that is followed. */
  let since: number | undefined;
  let hasServerSpoken = false;

  const follow = () =>
    listen(
      queryMessages(
        conversationUid,
        since === undefined ? limit(PAGE_SIZE) : endAt(Timestamp.fromMillis(since)),
      ),
      // Also hears that the server has nothing to add.
      { includeMetadataChanges: true },
      (snapshot) => {
        const { fromCache } = snapshot.metadata;
        if (!fromCache) hasServerSpoken = true;
        const page = readPage(snapshot);
        // A short copy may also be all that this phone has read.
        const reachedOldest = fromCache && page.reachedOldest ? undefined : page.reachedOldest;
        report({ ...page, reachedOldest, fromCache, coversAll: since !== undefined });
      },
      (error) => logDocumentFailure('Messages onSnapshot error.', error),
    );

  let stop = follow();
  /** Reaches as far back as what is shown does. */
  const followFurther = () => {
    const messages = shown.getMessages();
    const oldest = messages.at(-1)?.createdAt;
    if (!hasServerSpoken || messages.length <= PAGE_SIZE || oldest === undefined) return;
    if (since !== undefined && since <= oldest) return;
    since = oldest;
    stop();
    stop = follow();
  };
  const unsubscribe = shown.subscribe(followFurther);
  return () => {
    unsubscribe();
    stop();
  };
}
