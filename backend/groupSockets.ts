import type { z } from 'zod';
import type { WireUpdateSchema } from '../src/messaging/groups/contract';

type GroupFrame =
  | { type: 'groupUpdates'; group_id?: string }
  | ({ type: 'groupChatUpdate' } & z.input<typeof WireUpdateSchema>);

/** Tells the phones that are on of changes in their groups. Who is off asks when they come back. */
export function createGroupSockets() {
  const sockets = new Map<string, Set<(frame: string) => void>>();
  return {
    connect(uid: string, send: (frame: string) => void) {
      const own = sockets.get(uid) ?? new Set();
      sockets.set(uid, own.add(send));
      return () => void own.delete(send);
    },

    send(uids: readonly string[], frame: GroupFrame) {
      const text = JSON.stringify(frame);
      for (const uid of uids) for (const send of sockets.get(uid) ?? []) send(text);
    },
  };
}
