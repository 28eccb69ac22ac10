import type {} from '@fastify/websocket';
import type { FastifyInstance } from 'fastify';
import type { Backend } from '../backend';
import { TOKEN_REFUSED } from '../documents/protocol';
import { callerOf, tokenOf } from './functions';

/** The socket on which phones hear of changes in their groups. Browsers can't send its headers and put them into the address. */
export function groupRoutes(app: FastifyInstance, backend: Backend) {
  app.register(async (routes) => {
    routes.get<{ Querystring: { Authorization?: string } }>(
      '/groups',
      { websocket: true },
      (socket, request) => {
        request.headers.authorization ??= request.query.Authorization;
        const token = tokenOf(request);
        const uid = callerOf(request, backend);
        if (!token || !uid) return socket.close(TOKEN_REFUSED);
        socket.on(
          'close',
          backend.groupSockets.connect(uid, (frame) => socket.send(frame)),
        );
        socket.on(
          'close',
          backend.sessions.onEnd(token, () => socket.close(TOKEN_REFUSED)),
        );
      },
    );
  });
}
