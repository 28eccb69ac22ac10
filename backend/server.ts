import type { Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import cors from '@fastify/cors';
import statics from '@fastify/static';
import websocket from '@fastify/websocket';
import fastify, { type FastifyRequest } from 'fastify';
import { openBackend } from './backend';
import { claimFolder } from './claimFolder';
import { documentSocket } from './documents/socket';
import { createFrontDoor } from './frontDoor';
import { listen } from './listen';
import { addReadyPeople, readyPeople } from './readyPeople';
import { Refusal } from './refusal';
import { functionRoutes } from './routes/functions';
import { groupRoutes } from './routes/groups';
import { pageRoutes } from './routes/pages';
import { phoneRoutes, type WebApp } from './routes/phones';
import { storageRoutes } from './routes/storage';
import { toolRoutes } from './routes/tools';
import { addSampleYear } from './samples/sampleYear';

interface Options {
  /** 0 takes any free ports. */
  port: number;
  folder: string;
  /** Forgets everything that the folder holds. */
  fresh?: boolean;
  /** With the app, two simulated phones are served at the next two ports. */
  webApp?: WebApp;
}

export type RunningBackend = Awaited<ReturnType<typeof startBackend>>;

/** Starts the local stand-in for the hosted services. Only this computer can reach it. */
export async function startBackend({ port: wantedPort, folder, fresh = false, webApp }: Options) {
  const releaseFolder = claimFolder(folder);
  // Stored addresses carry the port, so it has to be known before the folder is opened.
  const ports = (webApp ? [0, 1, 2] : [0]).map((offset) => wantedPort && wantedPort + offset);
  const door = createFrontDoor({ devServer: webApp && 'devServer' in webApp ? webApp.devServer : undefined });
  const servers = await Promise.all(ports.map((port) => listen(port, door.serve))).catch((error) => {
    releaseFolder();
    throw error;
  });
  const [url = '', ...phones] = servers.map(localUrl);

  const backend = openBackend({ folder, url });
  async function reset() {
    backend.clear();
    await addReadyPeople(backend);
    // Who opens the app wants to see it in use. Tests of single parts start sooner without.
    if (webApp) for (const { uid } of readyPeople) addSampleYear(backend, uid);
  }
  if (fresh || backend.documents.list('users').length === 0) await reset();

  const app = fastify({ routerOptions: { maxParamLength: 2000 } });
  app.addHook('onRequest', async (request) => requireLocal(request));
  app.setErrorHandler<Error & { statusCode?: number; code?: string }>((error, _request, reply) => {
    const { statusCode = 500, code = 'INTERNAL', message } = error;
    if (!(error instanceof Refusal) && statusCode >= 500) console.error(error);
    reply.status(statusCode).send({ error: { status: code, message } });
  });
  await app.register(cors, { origin: LOCAL_ORIGIN, methods: ['GET', 'POST', 'PUT', 'DELETE'] });
  await app.register(websocket);
  await app.register(statics, { root: backend.files.root, serve: false });

  const { documents, sessions } = backend;
  documentSocket(app, { documents, sessions });
  functionRoutes(app, backend);
  groupRoutes(app, backend);
  app.register((routes) => storageRoutes(routes, backend));
  toolRoutes(app, { backend, reset });
  pageRoutes(app, backend);
  if (webApp) phoneRoutes(app, { webApp, phones, documents });
  await app.ready();
  door.open(app);

  return {
    ...backend,
    phones,
    reset,
    async close() {
      await app.close();
      for (const server of servers) {
        server.closeAllConnections();
        server.close();
      }
      documents.flush();
      releaseFolder();
    },
  };
}

const localUrl = (server: Server) => `http://localhost:${(server.address() as AddressInfo).port}`;

const LOCAL_HOST = /^(localhost|127\.0\.0\.1)(:\d+)?$/;
const LOCAL_ORIGIN = /^http:\/\/(localhost|127\.0\.0\.1)(:\d+)?$/;

/** Any web page could otherwise talk to a backend on its visitor's computer. */
function requireLocal({ headers: { host = '', origin } }: FastifyRequest) {
  if (LOCAL_HOST.test(host) && (origin === undefined || LOCAL_ORIGIN.test(origin))) return;
  throw new Refusal(403, 'PERMISSION_DENIED', 'Only pages of this computer may use the local backend.');
}
