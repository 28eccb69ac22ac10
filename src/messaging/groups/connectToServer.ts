import { logger } from '../../core/logger';
import { getIdToken } from '../../native/auth';
import { versionName } from '../../native/device';
import { createWebSocket } from '../../native/webSocket';
import { groupsWebSocketUrl } from '../remoteValues';
import type { Connect } from './sync/followSocket';

/** Each connection has a new token: the server ends it when the session of its token ends. */
export const connectToServer: Connect = ({ onOpen, onMessage, onClose }) => {
  let socket: WebSocket | undefined;
  let isWanted = true;

  async function open() {
    const address = groupsWebSocketUrl();
    if (!address) throw new Error('No address is configured.');
    const token = await getIdToken(true);
    if (!isWanted) return;
    socket = createWebSocket(address, {
      Authorization: `Bearer ${token}`,
      'X-Client-Platform': 'android',
      'X-Client-Version': versionName,
    });
    socket.onopen = onOpen;
    socket.onmessage = ({ data }) => onMessage(String(data));
    socket.onclose = onClose;
  }

  open().catch((error) => {
    logger.warn(`Groups WS connect failed: ${error}`);
    onClose();
  });
  return () => {
    isWanted = false;
    socket?.close();
  };
};
