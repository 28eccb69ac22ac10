/*
 * Gives one account a long past: a creation date 400 days back, photos on most days since, and a
 * matching streak count. Nothing is random: remainders of the day number decide on gaps, captions,
 * overlays and hours, so the pattern depends only on the distance from today. Days run from the
 * oldest to yesterday, and today gets no photo.
 */
import type { Backend } from '../backend';
import { Timestamp } from '../documents/timestamp';
import { momentsIn } from '../moments';
import { sampleCaptions } from './sampleCaptions';

const DAYS = 400;
/** So many days before today have no gap. */
const STREAK = 11;
const CAPTIONS = ['First one up', 'Worth the climb', 'Slow Sunday', 'Guess where', 'Same time tomorrow?'];

/** Lets somebody have been here for a year and sent photos to themselves on most days of it. */
export function addSampleYear(backend: Backend, uid: string) {
  const { accounts, documents, url } = backend;
  const moments = momentsIn(backend);
  // Date carries a day number of zero or below over into earlier months, so a plain subtraction is
  // enough. The minute varies with the day: 13 gives 221 % 60 = 41.
  const dayBefore = (days: number, hour = 0) => {
    const now = new Date();
    return new Date(now.getFullYear(), now.getMonth(), now.getDate() - days, hour, (days * 17) % 60);
  };
  accounts.update(uid, { createdAt: dayBefore(DAYS).toISOString() });
  for (let days = DAYS; days > 0; days--) {
    // 10 days ago keeps its photo although 10 % 6 is 4, because it lies within STREAK; 16 days ago
    // is a gap.
    const isRest = days > STREAK && days % 6 === 4;
    // The gap wins over the triple: 52 is a multiple of 13 but also a rest day, so it has none.
    const count = isRest ? 0 : days % 13 === 0 ? 3 : 1;
    for (let photo = 0; photo < count; photo++) {
      // Times 4 leaves room for up to three photos a day without overlap. For a uid starting with
      // "a" (97), the third photo of day 13 is (38,800 + 13) * 4 + 2 = 155,254.
      const number = (uid.charCodeAt(0) * DAYS + days) * 4 + photo;
      moments.add({
        user: uid,
        recipients: [],
        date: Timestamp.fromDate(dayBefore(days, 8 + ((days * 5) % 8) + photo * 2)),
        thumbnail_url: `${url}/photos/${number}.jpg`,
        md5: `year-${number}`,
        caption: days % 9 === 0 ? CAPTIONS[days % CAPTIONS.length] : undefined,
        overlays: days % 5 === 1 ? [sampleCaptions[days % sampleCaptions.length] as object] : undefined,
      });
    }
  }
  const yesterday = dayBefore(1);
  documents.set(`users/${uid}/counts/streak`, {
    count: STREAK,
    last_updated_yyyymmdd:
      yesterday.getFullYear() * 10_000 + (yesterday.getMonth() + 1) * 100 + yesterday.getDate(),
  });
}
