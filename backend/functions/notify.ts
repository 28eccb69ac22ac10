import type { Caller } from '../backend';
import { friendshipsIn } from '../friendships';
import type { UserDocument } from '../people';

/** What others call the caller. */
export const nameOf = ({ uid, documents }: Caller) =>
  documents.get<UserDocument>(`users/${uid}`)?.first_name ?? 'Somebody';

/** Tells somebody what the caller did, unless that is the caller or somebody who has blocked them. */
export function notify(
  { uid, documents, pushes }: Caller,
  to: string,
  data: { type: string; [key: string]: string },
  text: string,
) {
  if (to !== uid && !friendshipsIn(documents).hasBlocked(to, uid)) pushes.send(to, data, text);
}
