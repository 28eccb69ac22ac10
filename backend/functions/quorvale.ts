/*
 * Serves the weekly photo posts: listing, sharing, reporting and deleting them, and the comments,
 * likes and reactions on them. Handlers that act on an existing post first fetch it with
 * getVisible, so a post that the caller can't see is treated like one that doesn't exist. The
 * storage is changed before anybody is told, and for shares, likes and reactions a repeat that
 * changes nothing rings nobody.
 */
import * as contract from '../../src/quorvale/contract';
import { answerUser, refuse, type ServerFunctions } from '../defineFunctions';
import { friendshipsIn } from '../friendships';
import { quorvaleIn } from '../quorvale';
import { nameOf, notify } from './notify';

/**
 * One answer for a post that was deleted and for one kept from the caller, so that it doesn't give
 * away which it was.
 */
const isGone = () => refuse(404, 'This post is gone.');

export const quorvaleFunctions: ServerFunctions = {
  getQuorvalePosts: answerUser(contract.getQuorvalePosts, (week, caller) => ({
    data: { posts: quorvaleIn(caller).listVisible(caller.uid, week) },
  })),

  postQuorvale: answerUser(contract.postQuorvale, (content, caller) => {
    const { uid, documents, pushes } = caller;
    const { post, isNew } = quorvaleIn(caller).add(uid, content);
    // Sharing a week again, with the same photos or others, ends here: it succeeds, but friends
    // hear of a week only once.
    if (!isNew) return;
    const friendships = friendshipsIn(documents);
    const data = { type: 'quorvale-post', post_uid: post.uid, user_uid: uid };
    for (const friend of friendships.friendsOf(uid)) {
      // Somebody who has hidden the author is still in the list of friends, so they have to be
      // skipped here.
      if (friendships.hasHidden(friend.uid, uid)) continue;
      pushes.send(friend.uid, data, `${nameOf(caller)} shared the week in photos.`);
    }
  }),

  deleteQuorvalePost: answerUser(contract.deleteQuorvalePost, ({ post_uid }, caller) => {
    const quorvale = quorvaleIn(caller);
    const post = quorvale.getVisible(caller.uid, post_uid);
    // Also the second try of somebody who lost the first answer.
    if (!post) return;
    // Reached by those who see the post but didn't write it. Whoever can't see it has already left
    // above, with a success that tells them nothing.
    if (post.user !== caller.uid) return refuse(403, 'Only its author can delete a post.');
    quorvale.remove(post);
  }),

  reportQuorvalePost: answerUser(contract.reportQuorvalePost, ({ post_uid }, caller) => {
    const { uid, outbox } = caller;
    if (!quorvaleIn(caller).getVisible(uid, post_uid)) return isGone();
    outbox.add({ kind: 'report', to: 'Brivet', text: `${uid} reports the post ${post_uid}.` });
  }),

  postQuorvaleComment: answerUser(
    contract.postQuorvaleComment,
    ({ post_uid, body, post_item_uid, reply_user_uid }, caller) => {
      const { uid } = caller;
      const quorvale = quorvaleIn(caller);
      const post = quorvale.getVisible(uid, post_uid);
      if (!post) return isGone();
      const comment = quorvale.addComment(post, { user: uid, body, post_item_uid, reply_user_uid });
      const data = { type: 'quorvale-comment', post_uid, post_item_uid, comment_uid: comment.uid };
      // Stays silent when authors comment on their own post, or have blocked the writer.
      notify(caller, post.user, data, `${nameOf(caller)}: ${body}`);
      return { data: { comment } };
    },
  ),

  deleteQuorvaleComment: answerUser(
    contract.deleteQuorvaleComment,
    ({ post_uid, post_comment_id }, caller) => {
      const quorvale = quorvaleIn(caller);
      const post = quorvale.getVisible(caller.uid, post_uid);
      const comment = post?.comments.find(({ uid }) => uid === post_comment_id);
      // A comment that is gone already counts as deleted, so trying again succeeds. The same goes
      // for a post that the caller can't see.
      if (!post || !comment) return;
      if (![post.user, comment.user].includes(caller.uid)) {
        return refuse(403, 'Only its writer and the author of the post can delete a comment.');
      }
      quorvale.removeComment(post, post_comment_id);
    },
  ),

  reportQuorvaleComment: answerUser(
    contract.reportQuorvaleComment,
    ({ post_uid, post_comment_id }, caller) => {
      const { uid, outbox } = caller;
      if (!quorvaleIn(caller).getVisible(uid, post_uid)) return isGone();
      outbox.add({ kind: 'report', to: 'Brivet', text: `${uid} reports the comment ${post_comment_id}.` });
    },
  ),

  likeQuorvaleComment: answerUser(
    contract.likeQuorvaleComment,
    ({ post_uid, post_comment_id, like }, caller) => {
      const { uid, documents } = caller;
      const quorvale = quorvaleIn(caller);
      const post = quorvale.getVisible(uid, post_uid);
      const comment = post?.comments.find((other) => other.uid === post_comment_id);
      if (!post || !comment) return refuse(404, 'This comment is gone.');
      quorvale.setLike(post, post_comment_id, uid, like);
      // The comment was read before setLike, so its likes are the old ones: a caller who is among
      // them has only repeated a like. Taking one back rings nobody either.
      if (!like || comment.likes.includes(uid)) return;
      // Its writer may have hidden the author since, or be a friend no more.
      if (comment.user !== post.user && !friendshipsIn(documents).isFollowed(comment.user, post.user)) return;
      const { post_item_uid } = comment;
      const data = { type: 'quorvale-comment-like', post_uid, post_item_uid, comment_uid: post_comment_id };
      notify(caller, comment.user, data, `${nameOf(caller)} likes your comment.`);
    },
  ),

  postQuorvaleReaction: answerUser(
    contract.postQuorvaleReaction,
    ({ post_uid, post_item_uid, reaction, rotation }, caller) => {
      const { uid } = caller;
      const quorvale = quorvaleIn(caller);
      const post = quorvale.getVisible(uid, post_uid);
      if (!post) return isGone();
      // Nothing comes back for a reaction that is there already. Of three calls with the same
      // emoji and the rotations 0.2, 0.2 and 0.1, the second stops here.
      const added = quorvale.addReaction(post, uid, { post_item_uid, reaction, rotation });
      if (!added) return;
      const data = { type: 'quorvale-reaction', post_uid, post_item_uid, reaction_uid: added.uid };
      notify(caller, post.user, data, `${nameOf(caller)} reacted ${reaction} to your week.`);
    },
  ),
};
