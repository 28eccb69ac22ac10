import type { FriendsByUid } from '../../../friends/friendsState';
import type { HistoryEntry } from '../../../moments/store/historyEntry';
import type { User } from '../../../people/users';

const MOST_READ = 50;
const MOST_SHOWN = 5;

export interface UserMoment {
  moment: HistoryEntry;
  user: User;
}

interface History {
  /** Ids, newest first. */
  sorted: readonly string[];
  moments: Readonly<Record<string, HistoryEntry>>;
}

/** What the widget might show: the newest photos from others, as far as these are friends. */
export const listWidgetMoments = (
  { sorted, moments }: History,
  friends: FriendsByUid,
  ownUid: string | undefined,
): UserMoment[] =>
  sorted
    .slice(0, MOST_READ)
    .flatMap((id) => moments[id] ?? [])
    .filter(({ user }) => user !== ownUid)
    .slice(0, MOST_SHOWN)
    .flatMap((moment) => {
      const user = friends[moment.user];
      return user ? { moment, user } : [];
    });
