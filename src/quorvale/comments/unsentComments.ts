import { z } from 'zod';
import { listOf } from '../../core/records';
import { cache } from '../../core/stores/cache';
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

const UnsentCommentsSchema = listOf(UnsentCommentSchema, 'an unsent comment');
const readAll = (user: string) => UnsentCommentsSchema.parse(cache.getUnsentQuorvaleComments(user) ?? []);

export const readUnsentComments = (user: string, postUid: string): UnsentComment[] =>
  readAll(user).filter((comment) => comment.postUid === postUid);

export const keepUnsentComment = (comment: UnsentComment): void =>
  cache.setUnsentQuorvaleComments(comment.user, [...readAll(comment.user), comment]);

export const forgetUnsentComments = (user: string, uids: readonly string[]): void =>
  cache.setUnsentQuorvaleComments(
    user,
    readAll(user).filter(({ uid }) => !uids.includes(uid)),
  );

/** Whether the server has it. */
export const hasArrived = (
  { earlierUids, ...unsent }: UnsentComment,
  comments: readonly QuorvaleComment[],
): boolean =>
  comments.some(
    (comment) => !isUnsent(comment) && !earlierUids.includes(comment.uid) && isSameComment(comment, unsent),
  );
