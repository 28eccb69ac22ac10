import { useEffect, useState } from 'react';
import { useUserId } from '../../session/SignedIn';
import type { QuorvaleComment } from '../contract';
import { forgetUnsentComments, hasArrived, readUnsentComments, type UnsentComment } from './unsentComments';

interface Draft {
  text: string;
  /** The unsent comments whose words are in it. */
  uids: readonly string[];
}

const listUids = (comments: readonly UnsentComment[]) => comments.map(({ uid }) => uid);

/**
 * The words in the field of a post. It begins with those that never reached the post: sending them failed, or the app
 * was closed on the way.
 */
export function useCommentDraft(postUid: string, comments: readonly QuorvaleComment[]) {
  const user = useUserId();
  const [unsent, setUnsent] = useState(() => readUnsentComments(user, postUid));
  const [written, setWritten] = useState<Draft>();

  const arrived = unsent.filter((comment) => hasArrived(comment, comments));
  useEffect(() => {
    if (arrived.length === 0) return;
    // Deleted later, it must not come back into the field.
    forgetUnsentComments(user, listUids(arrived));
    setUnsent((current) => current.filter((comment) => !arrived.includes(comment)));
  });

  const isOnItsWay = ({ uid }: UnsentComment) => comments.some((comment) => comment.uid === uid);
  const lost = unsent.filter((comment) => !arrived.includes(comment) && !isOnItsWay(comment));
  const draft = written ?? { text: lost.map(({ body }) => body).join('\n'), uids: listUids(lost) };

  return {
    text: draft.text,
    setText(text: string) {
      // Emptied on purpose, it doesn't come back when the comments are opened again.
      if (!text.trim()) forgetUnsentComments(user, draft.uids);
      setWritten({ ...draft, text });
    },
    /** Empties the field: its words are being sent. Tells whether that was tried before. */
    takeText() {
      forgetUnsentComments(user, draft.uids);
      setUnsent((current) => current.filter(({ uid }) => !draft.uids.includes(uid)));
      setWritten({ text: '', uids: [] });
      return { text: draft.text, wasTried: draft.uids.length > 0 };
    },
    /** Puts back what could not be sent, unless something else was written meanwhile. */
    restoreText() {
      setUnsent(readUnsentComments(user, postUid));
      setWritten((current) => (current?.text ? current : undefined));
    },
  };
}
