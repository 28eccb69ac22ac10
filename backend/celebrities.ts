import type { CelebrityInviteData } from '../src/people/users';
import type { DocumentStore } from './documents/store';

interface Celebrity {
  uid: string;
  celebrity_data?: CelebrityInviteData;
}

interface FollowerDocument {
  user: string;
  /** No place was free when they asked. */
  waits: boolean;
}

/** People whom many want as a friend. They have a limited number of places; whoever comes later waits. */
export function celebritiesIn(documents: DocumentStore) {
  const pathOf = (celebrity: string, follower: string) => `users/${celebrity}/followers/${follower}`;

  /** With the places that are taken now; undefined for everybody else. */
  function describe({ uid, celebrity_data }: Celebrity): CelebrityInviteData | undefined {
    if (!celebrity_data) return undefined;
    const followers = documents.list<FollowerDocument>(`users/${uid}/followers`);
    const taken = followers.filter(({ data }) => !data.waits).length;
    return { ...celebrity_data, friend_count: celebrity_data.friend_count + taken };
  }

  return {
    describe,
    follow(follower: string, celebrity: Celebrity) {
      const path = pathOf(celebrity.uid, follower);
      const known = documents.get<FollowerDocument>(path);
      if (known && !known.waits) return;
      const { friend_count = 0, max_friends = 0 } = describe(celebrity) ?? {};
      documents.set(path, { user: follower, waits: friend_count >= max_friends } satisfies FollowerDocument);
    },
    unfollow: (follower: string, celebrity: string) => documents.delete(pathOf(celebrity, follower)),
    statusOf(follower: string, celebrity: string) {
      const known = documents.get<FollowerDocument>(pathOf(celebrity, follower));
      if (!known) return undefined;
      return known.waits ? 'follower-waitlist' : 'outgoing-follow-request';
    },
  };
}
