import type { QuorvaleComment, QuorvalePost, QuorvaleReaction } from '../contract';
import type { PickingWeek } from './pickingWeek';

/** Where the weekly posts were opened from: the account page, the home screen, its header or a push. */
export type QuorvalePresentationSource = 'profile' | 'banner' | 'nav_bar' | 'notification';

/** Times in milliseconds, by the uid of what was seen. */
type SeenTimes = Readonly<Record<string, number>>;

export interface QuorvaleState {
  week: PickingWeek;
  /** Until the week's posts have arrived, or can't be had. */
  isLoading: boolean;
  /** What everybody but the user posted, by uid. */
  posts: Readonly<Record<string, QuorvalePost>>;
  profilePost: QuorvalePost | null;
  /** Of each post, newest first, with those that are still on their way. */
  comments: Readonly<Record<string, readonly QuorvaleComment[]>>;
  /** To each photo, oldest first, with those that are still on their way. */
  reactions: Readonly<Record<string, readonly QuorvaleReaction[]>>;
  /** When the newest comment was written that the user saw under the own post. */
  lastSeenComment: number | null;
  /** The same for the reactions to each of its photos. */
  lastSeenReactions: SeenTimes;
  /** When each post was made that the user saw. Null while this phone knows of no week before. */
  seenPosts: SeenTimes | null;
  presentationSource: QuorvalePresentationSource | null;
}

/** What an earlier run of the app kept. */
export type KeptSeenState = Pick<QuorvaleState, 'lastSeenComment' | 'lastSeenReactions' | 'seenPosts'>;

/** Of a week whose posts have yet to be loaded. */
export const noPosts = { isLoading: true, posts: {}, profilePost: null, comments: {}, reactions: {} };

export const getInitialQuorvaleState = (week: PickingWeek, seen: KeptSeenState): QuorvaleState => ({
  week,
  ...noPosts,
  presentationSource: null,
  ...seen,
});

const TEMP_ITEM_KEY_PREFIX = 'temp-comment-item-';

/** Names what the server has yet to name. */
export const getTempItemKey = (id: string) => `${TEMP_ITEM_KEY_PREFIX}-${id}`;
export const isUnsent = ({ uid }: { uid: string }) => uid.startsWith(TEMP_ITEM_KEY_PREFIX);

/** The same before and after the server has named it, since each pick leans in a way of its own. */
export const getReactionKey = ({ user, reaction, rotation }: QuorvaleReaction) =>
  `${user}${reaction}${rotation}`;

/** What others wrote and felt about the own post since the user last looked. */
export function countUnseen({
  profilePost,
  comments,
  reactions,
  lastSeenComment,
  lastSeenReactions,
}: QuorvaleState) {
  if (!profilePost) return 0;
  const isNews = (lastSeen: number | null | undefined) => (answer: { user: string; createdAt: number }) =>
    answer.user !== profilePost.user && (lastSeen == null || answer.createdAt > lastSeen);
  return [
    comments[profilePost.uid]?.filter(isNews(lastSeenComment)),
    ...profilePost.items.map(({ uid }) => reactions[uid]?.filter(isNews(lastSeenReactions[uid]))),
  ].reduce((count, news) => count + (news?.length ?? 0), 0);
}
