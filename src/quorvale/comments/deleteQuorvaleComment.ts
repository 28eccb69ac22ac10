/*
 * Deletes a comment through ensureDone, with a second function that finds out from the week's
 * posts whether it is gone.
 */
import type { z } from 'zod';
import { ensureDone } from '../../core/ensureDone';
import { serverFunction } from '../../core/serverFunction';
import * as contract from '../contract';
import { fetchQuorvalePosts, type Week } from '../quorvalePosts';

const callDeleteQuorvaleComment = serverFunction('deleteQuorvaleComment', contract.deleteQuorvaleComment);

export const deleteQuorvaleComment = (
  week: Week,
  payload: z.input<typeof contract.deleteQuorvaleComment.payload>,
) =>
  ensureDone(
    () => callDeleteQuorvaleComment(payload),
    async () => {
      const { posts } = await fetchQuorvalePosts(week);
      // Looks through every post, so the comment also counts as deleted when its whole post has
      // disappeared.
      return !posts.some(({ comments }) => comments.some(({ uid }) => uid === payload.post_comment_id));
    },
  );
