/*
 * Deletes a post on the server. Beside the call, `ensureDone` gets a check that fetches the week's
 * posts and counts the deletion as done when the uid isn't among them.
 */
import { ensureDone } from '../../core/ensureDone';
import { serverFunction } from '../../core/serverFunction';
import * as contract from '../contract';
import { fetchQuorvalePosts, type Week } from '../quorvalePosts';

const callDeleteQuorvalePost = serverFunction('deleteQuorvalePost', contract.deleteQuorvalePost);

export const deleteQuorvalePost = (week: Week, postUid: string) =>
  ensureDone(
    () => callDeleteQuorvalePost({ post_uid: postUid }),
    async () => !(await fetchQuorvalePosts(week)).posts.some(({ uid }) => uid === postUid),
  );
