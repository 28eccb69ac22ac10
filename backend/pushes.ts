import { randomUUID } from 'node:crypto';
import type { WebSocket } from 'ws';
import type { DocumentStore } from './documents/store';
import type { Outbox } from './outbox';
import { privateRecords } from './privateRecords';

interface Device {
  uid: string;
  token: string;
}

/** Push kinds that people can switch off, and the switch in `users/{uid}.notification_preferences`. */
const PREFERENCES: Record<string, string> = {
  moment: 'new_moments',
  'monthly-rewind': 'memory_moments',
  'quorvale-prompt': 'quorvale_prompt',
  'quorvale-post': 'new_quorvale_posts',
};

export function createPushes(documents: DocumentStore, outbox: Outbox) {
  /** By installation: a phone belongs to whoever signed in on it last. */
  const devices = privateRecords<Device>(documents, 'devices');
  const sockets = new Map<string, WebSocket>();

  function wants(uid: string, type: string) {
    const preferences = documents.get<{ notification_preferences?: Record<string, boolean> }>(`users/${uid}`);
    return preferences?.notification_preferences?.[PREFERENCES[type] ?? ''] !== false;
  }

  return {
    register: (installation: string, device: Device) => devices.set(installation, device),
    unregister: devices.delete,

    connect(token: string, socket: WebSocket) {
      sockets.set(token, socket);
      socket.on('close', () => sockets.get(token) === socket && sockets.delete(token));
    },

    /** `data.type` is the kind of push; `text` is what the notification says. */
    send(uid: string, data: { type: string; [key: string]: string }, text: string) {
      if (!wants(uid, data.type)) return;
      outbox.add({ kind: 'push', to: uid, text, data });
      const message = JSON.stringify({ messageId: randomUUID(), data, notification: { body: text } });
      for (const { data: device } of devices.list()) {
        if (device.uid === uid) sockets.get(device.token)?.send(message);
      }
    },
  };
}
