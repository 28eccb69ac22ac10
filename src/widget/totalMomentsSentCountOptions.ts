/*
 * Describes the query that counts the user's own entries in their history, cached under a key for
 * each user.
 */
import { queryOptions } from '@tanstack/react-query';
import { logger } from '../core/logger';
import { historyEntriesCollection } from '../core/paths';
import { getCount, orderBy, query, where } from '../native/documents';

/** How many moments the user has sent in all, as the server counts them. */
export const totalMomentsSentCountOptions = (uid: string | null) =>
  queryOptions({
    queryKey: ['journaling/totalMomentsSentCount', 'userUid', uid],
    enabled: uid !== null,
    staleTime: Number.POSITIVE_INFINITY,
    async queryFn() {
      // `enabled` only stops automatic runs; a refetch by hand would still get here. The check
      // also narrows `uid` to a string.
      if (!uid) throw new Error("Can't count journaling moments: No userUid");
      try {
        const sent = query(historyEntriesCollection(uid), where('user', '==', uid), orderBy('date', 'desc'));
        return await getCount(sent);
      } catch (cause) {
        logger.error(new Error('Error counting journaling moments.', { cause }));
        // Thrown on so that the query fails, as a made-up 0 would read as never having sent
        // anything.
        throw cause;
      }
    },
  });
