/*
 * Answers the journal with an evenly spread sample of the moments shown to the caller within a
 * range of time, oldest first.
 */
import * as contract from '../../src/journal/contract';
import { answerUser, type ServerFunctions } from '../defineFunctions';
import { momentEntriesIn } from '../momentEntries';
import { toWireTimestamp } from '../toWireTimestamp';

export const journalFunctions: ServerFunctions = {
  getSampledMoments: answerUser(contract.getSampledMoments, ({ start, end, count }, { uid, documents }) => {
    const inRange = momentEntriesIn(documents)
      .listShown(uid)
      .filter(({ date }) => date.toMillis() >= start && date.toMillis() <= end)
      .sort((a, b) => a.date.toMillis() - b.date.toMillis());
    // With 10 moments and a count of 4 the step is 2.5, which picks the indexes 0, 2, 5 and 7.
    // With fewer moments than count it stays 1, so each is taken once.
    const step = Math.max(1, inRange.length / count);
    const sample = Array.from(
      { length: Math.min(count, inRange.length) },
      (_, index) => inRange[Math.floor(index * step)],
    ).filter((entry) => entry !== undefined);
    return {
      data: sample.map(({ canonical_uid, user, thumbnail_url, video_url, group_id, date }) => ({
        canonical_uid,
        user,
        thumbnail_url,
        video_url,
        group_id,
        date: toWireTimestamp(date),
      })),
    };
  }),
};
