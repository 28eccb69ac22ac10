import type { Server } from 'node:http';
import type { FastifyInstance } from 'fastify';
import { passOnSocket } from './passOnSocket';

/** Without these two, the page reloads whenever it loads a part of the app that comes later. */
const BUNDLER_SOCKET = /^\/(hot|message)\b/;

/**
 * Leads what comes in at any port to the one app. The ports are open before there is an app, whose stored addresses
 * name them: what comes until then waits.
 */
export function createFrontDoor({ devServer }: { devServer?: string }) {
  let open = (_app: FastifyInstance) => {};
  const opened = new Promise<FastifyInstance>((resolve) => {
    open = resolve;
  });

  function serve(server: Server) {
    server.on('request', async (request, response) => {
      const app = await opened;
      app.server.emit('request', request, response);
    });
    server.on('upgrade', async (request, socket, head) => {
      // A page may leave before it gets its answer.
      socket.on('error', () => socket.destroy());
      const app = await opened;
      if (devServer && BUNDLER_SOCKET.test(request.url ?? '')) passOnSocket(devServer, request, socket, head);
      else app.server.emit('upgrade', request, socket, head);
    });
  }
  return { open, serve };
}
