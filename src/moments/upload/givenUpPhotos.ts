import { z } from 'zod';
import { createUnsentList } from '../../core/stores/unsentList';

const GivenUpPhotoSchema = z.object({
  md5: z.string(),
  /** In milliseconds. */
  givenUpAt: z.number(),
});
export type GivenUpPhoto = z.output<typeof GivenUpPhotoSchema>;

/**
 * What each user deleted after it seemed not to have been sent. The server may have it all the same, or still be taking
 * it. Kept apart from the unsent photos, which forget one as soon as it has arrived.
 */
export const givenUpPhotos = createUnsentList('givenUpPhotos', GivenUpPhotoSchema);

/** The same moments without the server's copies of photos that the user gave up, which nobody is to see. */
export function withoutGivenUp<Moment extends { user: string; md5?: string }>(
  uid: string | undefined,
  moments: Moment[],
): Moment[] {
  const givenUp = uid ? givenUpPhotos.read(uid) : [];
  if (givenUp.length === 0) return moments;
  return moments.filter(({ user, md5 }) => user !== uid || !givenUp.some((photo) => photo.md5 === md5));
}
