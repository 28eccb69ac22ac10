import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Backend } from '../backend';
import { inviteTokens } from '../inviteLinks';
import type { UserDocument } from '../people';

/** Somebody with one place left, so that both the place and the waiting list can be tried. */
export function addSampleCelebrity({ documents, files }: Backend) {
  const uid = 'nova';
  const picture = readFileSync(join(__dirname, '../pictures', `${uid}.svg`));
  const place = { bucket: 'default', path: `users/${uid}/public/profile_pic.svg` };
  documents.set(`users/${uid}`, {
    uid,
    first_name: 'Nova',
    last_name: 'Sterling',
    username: uid,
    temp: false,
    celebrity: true,
    celebrity_data: { friend_count: 24, max_friends: 25 },
    profile_picture_url: files.put(place, picture),
  } satisfies UserDocument);
  inviteTokens(documents).set(uid, { uid });
}
