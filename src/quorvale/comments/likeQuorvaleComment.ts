/*
 * Sets or removes a like through ensureDone, with a look at the week's posts to tell whether the
 * wish is already fulfilled.
 */
import type { z } from 'zod';
import { ensureDone } from '../../core/ensureDone';
import { serverFunction } from '../../core/serverFunction';
import * as contract from '../contract';
import { fetchQuorvalePosts, type Week } from '../quorvalePosts';

const callLikeQuorvaleComment = serverFunction('likeQuorvaleComment', contract.likeQuorvaleComment);

/** Gives a comment the user's heart, or takes it back. */
export const likeQuorvaleComment = (
  uid: string,
  week: Week,
  payload: z.input<typeof contract.likeQuorvaleComment.payload>,
) =>
  ensureDone(
    () => callLikeQuorvaleComment(payload),
    async () => {
      const { posts } = await fetchQuorvalePosts(week);
      const comment = posts
        .find((post) => post.uid === payload.post_uid)
        ?.comments.find((other) => other.uid === payload.post_comment_id);
      // Compares with the wanted state, so it serves both ways. A missing comment gives undefined,
      // which equals neither true nor false and never counts as done.
      return comment?.likes.includes(uid) === payload.like;
    },
  );
