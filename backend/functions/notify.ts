import type { Backend } from '../backend';
import { friendshipsIn } from '../friendships';

/** Tells somebody what the caller did, unless that is the caller or somebody who has blocked them. */
export function notify(
  { uid, documents, pushes }: Backend & { uid: string },
  to: string,
  data: { type: string; [key: string]: string },
  text: string,
) {
  if (to !== uid && !friendshipsIn(documents).hasBlocked(to, uid)) pushes.send(to, data, text);
}
