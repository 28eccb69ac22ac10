import { z } from 'zod';
import { createUnsentList } from '../../core/stores/unsentList';
import type { QuorvaleComment } from '../contract';
import { isUnsent } from '../store/quorvaleState';
import { isSameComment } from '../store/quorvaleStateReducer';

const UnsentCommentSchema = z.object({
  /** As the post names it until the server has. */
  uid: z.string(),
  user: z.string(),
  postUid: z.string(),
  postItemUid: z.string(),
  body: z.string(),
  /** What the post had before, so that the same words sent again are another comment. */
  earlierUids: z.array(z.string()),
});
export type UnsentComment = z.output<typeof UnsentCommentSchema>;

const unsentComments = createUnsentList('comments', UnsentCommentSchema);

export const readUnsentComments = (user: string, postUid: string): UnsentComment[] =>
  unsentComments.read(user).filter((comment) => comment.postUid === postUid);

export const keepUnsentComment = (comment: UnsentComment): void =>
  unsentComments.change(comment.user, (comments) => [...comments, comment]);

export const forgetUnsentComments = (user: string, uids: readonly string[]): void =>
  unsentComments.change(user, (comments) => comments.filter(({ uid }) => !uids.includes(uid)));

/** Whether the server has it. */
export const hasArrived = (
  { earlierUids, ...unsent }: UnsentComment,
  comments: readonly QuorvaleComment[],
): boolean =>
  comments.some(
    (comment) => !isUnsent(comment) && !earlierUids.includes(comment.uid) && isSameComment(comment, unsent),
  );
