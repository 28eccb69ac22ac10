import type { z } from 'zod';
import { serverFunction } from '../../core/serverFunction';
import { createQueues } from '../../native/createQueue';
import type { QuorvaleComment } from '../contract';
import * as contract from '../contract';
import { keepSendingOnce } from '../keepSending';
import { isSameComment } from '../store/quorvaleStateReducer';

const callPostQuorvaleComment = serverFunction('postQuorvaleComment', contract.postQuorvaleComment);

type Payload = z.input<typeof contract.postQuorvaleComment.payload>;

interface Tools {
  /** Comments of the post that were there before. */
  getKnownUids: () => ReadonlySet<string>;
  /** Asks the server for the post's comments as they are now. */
  loadComments: () => Promise<readonly QuorvaleComment[]>;
  /** It was being sent when the app was closed, so the server may have it. */
  mayBeThere?: boolean;
}

const enqueueForPost = createQueues();
/** Each belongs to a comment that was sent from here, so that the same words sent twice are two comments. */
const sentUids = new Set<string>();

/**
 * Saves a comment once: when an answer got lost, the post is looked at first. Null when it was saved but can't be
 * read. Those for one post go out one after another, in the order in which they were written.
 */
export const postQuorvaleComment = (
  uid: string,
  payload: Payload,
  { getKnownUids, loadComments, mayBeThere = false }: Tools,
) =>
  enqueueForPost(payload.post_uid, async () => {
    const known = new Set([...getKnownUids(), ...sentUids]);
    const wanted = { user: uid, body: payload.body, postItemUid: payload.post_item_uid };
    const { comment } = await keepSendingOnce(uid, {
      call: () => callPostQuorvaleComment(payload),
      async look() {
        const isNew = (other: QuorvaleComment) => !known.has(other.uid) && isSameComment(other, wanted);
        const comment = (await loadComments()).find(isNew);
        return comment && { comment };
      },
      mayBeDone: mayBeThere,
    });
    if (comment) sentUids.add(comment.uid);
    return comment;
  });
