/*
 * Holds all changes to the weekly posts' state. Each action is applied to an Immer draft, so the
 * cases may assign and push freely while the old state stays as it was. Loads replace posts,
 * comments and reactions, but carry over what the server hasn't got yet. Two orders hold
 * throughout: comments newest first, reactions oldest first, and the seen marks are read off those
 * ends.
 */
import { type Draft, produce } from 'immer';
import type { DateTime } from 'luxon';
import type { QuorvaleComment, QuorvalePost, QuorvaleReaction } from '../contract';
import { getPickingWeek, isSameWeek } from './pickingWeek';
import {
  getReactionKey,
  isUnsent,
  noPosts,
  type QuorvalePresentationSource,
  type QuorvaleState,
} from './quorvaleState';

interface CommentOf {
  postUid: string;
  commentUid: string;
}

export type QuorvaleAction =
  | { type: 'setLocalDateTime'; localDateTime: DateTime }
  | { type: 'setAllPosts'; posts: readonly QuorvalePost[]; userUid: string }
  /** The posts can't be had; those known before stay. */
  | { type: 'giveUpLoading' }
  | { type: 'markAllPostsSeen' }
  | { type: 'addComment'; postUid: string; comment: QuorvaleComment }
  | ({ type: 'replaceComment'; comment: QuorvaleComment } & CommentOf)
  | ({ type: 'deleteComment' } & CommentOf)
  | ({ type: 'addCommentLike' | 'removeCommentLike'; userUid: string } & CommentOf)
  | { type: 'addPostItemReaction' | 'deletePostItemReaction'; reaction: QuorvaleReaction }
  /** The user sees all comments on the own post. */
  | { type: 'updateLastSeenComment' }
  /** The user sees all reactions to a photo of the own post. */
  | { type: 'updateLastSeenReaction'; postItemUid: string }
  | { type: 'setPresentationSource'; presentationSource: QuorvalePresentationSource };

type Times = { createdAt: number };
const oldestFirst = (a: Times, b: Times) => a.createdAt - b.createdAt;
const newestFirst = (a: Times, b: Times) => b.createdAt - a.createdAt;

/** The weekly posts after an action. What the action doesn't touch stays the very same. */
export const quorvaleStateReducer = (state: QuorvaleState, action: QuorvaleAction): QuorvaleState =>
  produce(state, (draft) => apply(draft, action));

/**
 * Changes the draft and returns nothing. Immer would take a returned value for the new state, and
 * throws if the draft was changed as well, so the helpers called here must not return one either.
 */
function apply(state: Draft<QuorvaleState>, action: QuorvaleAction) {
  switch (action.type) {
    case 'setLocalDateTime': {
      const week = getPickingWeek(action.localDateTime);
      if (!isSameWeek(week, state.week)) {
        // Null stays null, so that the first load can still mark everything as seen. Otherwise the
        // new week starts with nothing seen.
        if (state.seenPosts) state.seenPosts = {};
        Object.assign(state, noPosts);
      }
      // Also done within the same week, since a move to another time zone shifts the two bounds.
      // If the values are equal, Immer keeps the old state.
      Object.assign(state.week, week);
      return;
    }
    case 'setAllPosts':
      return setAllPosts(state, action.posts, action.userUid);
    case 'giveUpLoading':
      state.isLoading = false;
      return;
    case 'markAllPostsSeen':
      return markPostsSeen(state);
    case 'addComment':
      // Put in front because the sort that follows is stable: of two comments with the same time,
      // the one added last stays first.
      return changeComments(state, action.postUid, (comments) => [action.comment, ...comments]);
    case 'replaceComment': {
      const { commentUid, comment } = action;
      // A load may have brought it before the answer did.
      const isOther = ({ uid }: QuorvaleComment) => uid !== commentUid && uid !== comment.uid;
      return changeComments(state, action.postUid, (comments) => [comment, ...comments.filter(isOther)]);
    }
    case 'deleteComment':
      return changeComments(state, action.postUid, (comments) =>
        comments.filter(({ uid }) => uid !== action.commentUid),
      );
    case 'addCommentLike':
    case 'removeCommentLike': {
      const comment = state.comments[action.postUid]?.find(({ uid }) => uid === action.commentUid);
      if (!comment) return;
      // Looking for the user first makes both actions repeatable: a second like adds no second
      // entry, and taking back one that isn't there does nothing.
      const place = comment.likes.indexOf(action.userUid);
      if (action.type === 'addCommentLike' && place < 0) comment.likes.push(action.userUid);
      if (action.type === 'removeCommentLike' && place >= 0) comment.likes.splice(place, 1);
      return;
    }
    case 'addPostItemReaction': {
      const { postItemUid } = action.reaction;
      const reactions = state.reactions[postItemUid] ?? [];
      // Sorted again, because the row and the seen mark both take the last one for the newest.
      state.reactions[postItemUid] = [...reactions, action.reaction].sort(oldestFirst);
      return;
    }
    case 'deletePostItemReaction': {
      const { postItemUid, uid } = action.reaction;
      const reactions = state.reactions[postItemUid] ?? [];
      state.reactions[postItemUid] = reactions.filter((other) => other.uid !== uid);
      return;
    }
    case 'updateLastSeenComment': {
      // The phone's own clock, by which an unsent one is dated, may be ahead of what others will write.
      const sent =
        state.profilePost && state.comments[state.profilePost.uid]?.filter((one) => !isUnsent(one));
      // The list is newest first, so the first sent one has the latest time. The mark only ever
      // rises: from 200 to 310, but not back.
      if (sent?.[0]) state.lastSeenComment = Math.max(state.lastSeenComment ?? 0, sent[0].createdAt);
      return;
    }
    case 'updateLastSeenReaction': {
      const newest = state.reactions[action.postItemUid]?.at(-1);
      if (newest) raise(state.lastSeenReactions, action.postItemUid, newest.createdAt);
      return;
    }
    case 'setPresentationSource':
      state.presentationSource = action.presentationSource;
  }
}

/**
 * Puts a load in place of what was there. What is missing from it disappears, along with its
 * comments and reactions, unsent ones included.
 */
function setAllPosts(state: Draft<QuorvaleState>, posts: readonly QuorvalePost[], userUid: string) {
  // Taken before the fields are overwritten below, since the unsent items are only in these old
  // lists.
  const { comments, reactions } = state;
  const others = posts.filter(({ user }) => user !== userUid);
  state.isLoading = false;
  state.profilePost = posts.find(({ user }) => user === userUid) ?? null;
  state.posts = Object.fromEntries(others.map((post) => [post.uid, post]));
  // Covers the own post too, unlike `posts`. The loaded comments are reversed before the stable
  // sort, so that of two with the same time the later in the server's list comes first.
  state.comments = Object.fromEntries(
    posts.map((post) => [
      post.uid,
      [...listUnsentComments(comments[post.uid] ?? [], post.comments), ...post.comments.toReversed()].sort(
        newestFirst,
      ),
    ]),
  );
  const items = posts.flatMap((post) => post.items);
  state.reactions = Object.fromEntries(
    items.map((item) => {
      // Compared by key and not by uid, because the server gives its copy a uid of its own. An
      // unsent reaction with rotation 0.1 goes once one by the same user with that emoji and
      // rotation arrives.
      const arrived = new Set(item.reactions.map(getReactionKey));
      const unsent = (reactions[item.uid] ?? []).filter(
        (one) => isUnsent(one) && !arrived.has(getReactionKey(one)),
      );
      return [item.uid, [...item.reactions, ...unsent].sort(oldestFirst)];
    }),
  );
  // Has to come last, as it reads the posts, comments and reactions set above.
  if (state.seenPosts === null) seedSeenState(state);
}

/** Those that the server had not got when it was asked. Each that it has got stands for one that was sent. */
function listUnsentComments(known: readonly QuorvaleComment[], loaded: readonly QuorvaleComment[]) {
  const knownUids = new Set(known.map(({ uid }) => uid));
  // A comment known before can't be the copy of an unsent one. Otherwise, writing the same words
  // again would make the new comment vanish behind the old.
  const arrived = loaded.filter(({ uid }) => !knownUids.has(uid));
  // Oldest first, so that the one written first is matched first: with two equal comments waiting
  // and one arrived, the later one stays.
  const sent = known.filter(isUnsent).toReversed();
  return sent.filter((comment) => {
    const place = arrived.findIndex((other) => isSameComment(other, comment));
    // Taken out once matched, so that one arrived comment doesn't stand for two unsent ones.
    if (place >= 0) arrived.splice(place, 1);
    return place < 0;
  });
}

/** Whether one is the server's copy of the other. */
export const isSameComment = (
  one: Pick<QuorvaleComment, 'user' | 'body' | 'postItemUid'>,
  other: Pick<QuorvaleComment, 'user' | 'body' | 'postItemUid'>,
) => one.user === other.user && one.body === other.body && one.postItemUid === other.postItemUid;

/**
 * Notes the time of each post by others. Entries of posts that are gone stay until the week
 * changes.
 */
function markPostsSeen(state: Draft<QuorvaleState>) {
  state.seenPosts ??= {};
  for (const { uid, createdAt } of Object.values(state.posts)) state.seenPosts[uid] = createdAt;
}

/** On a phone that doesn't know what was seen, all that is there counts as seen. */
function seedSeenState(state: Draft<QuorvaleState>) {
  // Makes `seenPosts` an object even if there are no posts, so this runs for one load only and
  // later posts count as new.
  markPostsSeen(state);
  const post = state.profilePost;
  if (!post) return;
  // Without answers the post's own time is the mark: for a post made at 100 with one comment at
  // 200 it is 200, without comments 100.
  const getLatest = (answers: readonly Times[] = []) =>
    Math.max(post.createdAt, ...answers.map(({ createdAt }) => createdAt));
  // A mark that is already there is kept, so what came after it is still news.
  state.lastSeenComment ??= getLatest(state.comments[post.uid]);
  for (const { uid } of post.items) state.lastSeenReactions[uid] ??= getLatest(state.reactions[uid]);
}

/** A post that was deleted meanwhile has no comments any more. */
function changeComments(
  state: Draft<QuorvaleState>,
  postUid: string,
  change: (comments: QuorvaleComment[]) => QuorvaleComment[],
) {
  const comments = state.comments[postUid];
  // Sorting here keeps the order for every caller, whatever `change` returns.
  if (comments) state.comments[postUid] = change(comments).sort(newestFirst);
}

/**
 * A mark never goes back: after 180, a 150 leaves it at 180. A missing one counts as 0.
 */
function raise(times: Record<string, number>, uid: string, time: number) {
  times[uid] = Math.max(times[uid] ?? 0, time);
}
