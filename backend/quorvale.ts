/*
 * Keeps at most one post for each person and week in a private collection, and decides who sees a
 * post and which answers to it. A post is stored in the shape that phones get, with comments
 * inside the post and reactions inside its items. The methods that add or change answers therefore
 * take a post, build a new array from it and write that array back whole. They need a post that
 * was just read in full, because whatever its arrays lack is gone after the write.
 */
import { randomUUID } from 'node:crypto';
import type { z } from 'zod';
import type * as contract from '../src/quorvale/contract';
import type { Backend } from './backend';
import { Timestamp } from './documents/timestamp';
import { friendshipsIn } from './friendships';
import { privateRecords } from './privateRecords';
import { toWireTimestamp } from './toWireTimestamp';

type WirePost = z.input<typeof contract.getQuorvalePosts.reply>['data']['posts'][number];
type Comment = WirePost['comments'][number];
/**
 * The payload after parsing, with defaults and conversions applied, while `WirePost` is the reply
 * before parsing, as it goes over the wire.
 */
type NewPost = z.output<typeof contract.postQuorvale.payload>;

/** As phones get it. */
type StoredPost = WirePost & Pick<NewPost, 'year' | 'week_of_year' | 'tagged_users'>;

interface NewReaction {
  post_item_uid: string;
  reaction: string;
  rotation: number;
}

const toWire = (millis: number) => toWireTimestamp(Timestamp.fromMillis(millis));

/** The weeks in photos, one for each person and week. */
export function quorvaleIn({ documents, files }: Pick<Backend, 'documents' | 'files'>) {
  const friendships = friendshipsIn(documents);
  const posts = privateRecords<StoredPost>(documents, 'quorvalePosts');
  const listPosts = () => posts.list().map(({ data }) => data);

  // Authors see their own posts without a look at friendships; for others a block in either
  // direction outweighs the friendship.
  const isVisible = (uid: string, { user }: StoredPost) =>
    user === uid || (friendships.areFriends(uid, user) && !friendships.isBlockedEitherWay(uid, user));

  function remove({ uid, user, items }: StoredPost) {
    posts.delete(uid);
    for (const { main_url, thumbnail_url } of items) {
      for (const address of [main_url, thumbnail_url]) files.removeAt(address, `users/${user}`);
    }
  }

  const changeComments = (post: StoredPost, change: (comments: readonly Comment[]) => Comment[]) =>
    posts.update(post.uid, { comments: change(post.comments) });

  return {
    // A hidden post and one that doesn't exist both give undefined, so the caller can't tell them
    // apart. The post comes back with all its answers, as the methods that change it need it.
    getVisible(uid: string, postUid: string) {
      const post = posts.get(postUid);
      return post && isVisible(uid, post) ? post : undefined;
    },

    // These posts are trimmed for one viewer. Don't hand them to `addComment` or `setLike`, which
    // would store the trimmed comments and lose the hidden ones for everybody.
    listVisible(uid: string, { year, week_of_year }: Pick<NewPost, 'year' | 'week_of_year'>) {
      // Two friends of the author may have blocked each other.
      const isShown = (user: string) => !friendships.isBlockedEitherWay(uid, user);
      return listPosts()
        .filter((post) => post.year === year && post.week_of_year === week_of_year && isVisible(uid, post))
        .map((post) => keepAnswersOf(isShown, post));
    },

    /** A phone that lost the answer posts the same pictures again; whoever begins anew replaces the first post. */
    add(
      user: string,
      { items, ...week }: NewPost,
      createdAt = Date.now(),
    ): { post: StoredPost; isNew: boolean } {
      const former = listPosts().find(
        (post) => post.user === user && post.year === week.year && post.week_of_year === week.week_of_year,
      );
      // Compares the addresses of the main pictures in their order; thumbnails and dates don't
      // count. Without a former post the left side is undefined, which never equals the joined
      // text on the right.
      const isSame =
        former?.items.map(({ main_url }) => main_url).join() === items.map((item) => item.main_url).join();
      if (former && isSame) return { post: former, isNew: false };
      if (former) remove(former);
      const post: StoredPost = {
        ...week,
        uid: randomUUID(),
        user,
        created_at: toWire(createdAt),
        items: items.map(({ creation_date, main_url, thumbnail_url }) => ({
          uid: randomUUID(),
          main_url,
          thumbnail_url,
          creation_date: toWire(creation_date),
          reactions: [],
        })),
        comments: [],
      };
      posts.set(post.uid, post);
      // False for a replacement too: `isNew` is true only if this person had no post for that
      // week.
      return { post, isNew: !former };
    },

    remove,

    addComment(
      post: StoredPost,
      comment: Pick<Comment, 'user' | 'body' | 'post_item_uid' | 'reply_user_uid'>,
    ) {
      const added = { ...comment, uid: randomUUID(), created_at: toWire(Date.now()), likes: [] };
      changeComments(post, (comments) => [...comments, added]);
      return added;
    },
    removeComment: (post: StoredPost, commentUid: string) =>
      changeComments(post, (comments) => comments.filter(({ uid }) => uid !== commentUid)),
    setLike: (post: StoredPost, commentUid: string, user: string, like: boolean) =>
      changeComments(post, (comments) =>
        comments.map((comment) => {
          if (comment.uid !== commentUid) return comment;
          // Taking the person out first makes a repeated like harmless. With likes of ada and ben,
          // another like by ben gives ada and ben again, and taking it back leaves ada.
          const others = comment.likes.filter((uid) => uid !== user);
          return { ...comment, likes: like ? [...others, user] : others };
        }),
      ),

    /** Undefined for one that is there already: no two picks lean alike. */
    addReaction(post: StoredPost, user: string, { post_item_uid, ...reaction }: NewReaction) {
      const item = post.items.find(({ uid }) => uid === post_item_uid);
      // The same person and rotation make a repeat, whatever the reaction is. An item that isn't
      // in the post also ends in undefined, through the check below.
      const isKnown = item?.reactions.some(
        (other) => other.user === user && other.rotation === reaction.rotation,
      );
      if (!item || isKnown) return undefined;
      const added = { ...reaction, uid: randomUUID(), user, post_item_uid, created_at: toWire(Date.now()) };
      const items = post.items.map((other) =>
        other === item ? { ...item, reactions: [...item.reactions, added] } : other,
      );
      posts.update(post.uid, { items });
      return added;
    },

    /** All that somebody posted, and what they said about the posts of others. */
    removeAllOf(user: string) {
      // Own posts go with their picture files. Posts of others stay, but lose this person's
      // comments, likes and reactions, and are written back whole.
      for (const post of listPosts()) {
        if (post.user === user) remove(post);
        else
          posts.set(
            post.uid,
            keepAnswersOf((uid) => uid !== user, post),
          );
      }
    },
  };
}

/**
 * Returns a copy and leaves the given post alone. A comment goes together with the likes on it
 * when its author isn't kept; a reply by somebody who is kept stays, even if the person it answers
 * is not.
 */
const keepAnswersOf = (isKept: (user: string) => boolean, post: StoredPost): StoredPost => ({
  ...post,
  comments: post.comments
    .filter(({ user }) => isKept(user))
    .map((comment) => ({ ...comment, likes: comment.likes.filter(isKept) })),
  items: post.items.map((item) => ({
    ...item,
    reactions: item.reactions.filter(({ user }) => isKept(user)),
  })),
});
