import type { QuorvaleReaction } from '../contract';

/** Who reacted, in the order in which they first did, each emoji once, the newest first. `reactions` are oldest first. */
export function listReactors(reactions: readonly QuorvaleReaction[]) {
  const uids = [...new Set(reactions.map(({ user }) => user))];
  return uids.map((uid) => {
    const newestFirst = reactions.filter(({ user }) => user === uid).toReversed();
    const isFirst = ({ reaction }: QuorvaleReaction, index: number) =>
      newestFirst.findIndex((other) => other.reaction === reaction) === index;
    return { uid, reactions: newestFirst.filter(isFirst) };
  });
}
