import { join } from 'node:path';
import statics from '@fastify/static';
import type { FastifyInstance } from 'fastify';
import { startPage } from './startPage';

/** The app as files, or from the bundler's own server while someone edits it. */
export type WebApp = { folder: string } | { devServer: string };

/** The page with the two phones, and on their own ports the phones themselves. */
export function phoneRoutes(app: FastifyInstance, { webApp, phones }: { webApp: WebApp; phones: string[] }) {
  app.get('/', (_request, reply) => reply.type('text/html').send(startPage(phones)));

  for (const phone of phones) {
    const constraints = { host: new URL(phone).host };
    if ('devServer' in webApp) {
      app.register(import('@fastify/http-proxy'), { upstream: webApp.devServer, constraints });
    } else {
      app.get('/', { constraints }, (_request, reply) => reply.sendFile('index.html', webApp.folder));
      // An invite or a username link: the phone opens it with the app.
      app.get('/*', { constraints }, ({ url }, reply) =>
        reply.redirect(`/?link=${encodeURIComponent(phone + url)}`),
      );
    }
  }
  if ('devServer' in webApp) return;

  // The build names these files after their content.
  for (const prefix of ['/_expo/', '/assets/']) {
    const root = join(webApp.folder, prefix);
    app.register(statics, { root, prefix, maxAge: '1y', immutable: true, decorateReply: false });
  }
}
