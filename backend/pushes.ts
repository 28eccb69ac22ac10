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

const MOST_WAITING = 100;

export function createPushes(documents: DocumentStore, outbox: Outbox) {
  /** By installation: a phone belongs to whoever signed in on it last. */
  const devices = privateRecords<Device>(documents, 'devices');
  const sockets = new Map<string, WebSocket>();
  /** For phones that are off, by token. */
  const waiting = new Map<string, string[]>();

  function deliver(token: string, message: string) {
    const socket = sockets.get(token);
    if (socket) socket.send(message);
    else waiting.set(token, [...(waiting.get(token) ?? []), message].slice(-MOST_WAITING));
  }

  function wants(uid: string, type: string) {
    const preferences = documents.get<{ notification_preferences?: Record<string, boolean> }>(`users/${uid}`);
    return preferences?.notification_preferences?.[PREFERENCES[type] ?? ''] !== false;
  }

  return {
    register: (installation: string, device: Device) => devices.set(installation, device),
    unregister: devices.delete,
    unregisterAllOf(uid: string) {
      for (const { id, data } of devices.list()) if (data.uid === uid) devices.delete(id);
    },

    connect(token: string, socket: WebSocket) {
      sockets.set(token, socket);
      socket.on('close', () => sockets.get(token) === socket && sockets.delete(token));
      for (const message of waiting.get(token) ?? []) socket.send(message);
      waiting.delete(token);
    },

    /** `data.type` is the kind of push; `text` is what the notification says. */
    send(uid: string, data: { type: string; [key: string]: string }, text: string) {
      const isWanted = wants(uid, data.type);
      // The widget shows a photo also to whoever wants no notification of it.
      if (!isWanted && data.type !== 'moment') return;
      if (isWanted) outbox.add({ kind: 'push', to: uid, text, data });
      const notification = isWanted ? { body: text } : undefined;
      const message = JSON.stringify({ messageId: randomUUID(), data, notification });
      for (const { data: device } of devices.list()) {
        if (device.uid === uid) deliver(device.token, message);
      }
    },
  };
}
