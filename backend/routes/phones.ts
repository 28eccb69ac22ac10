import { join } from 'node:path';
import statics from '@fastify/static';
import type { FastifyInstance } from 'fastify';
import type { DocumentStore } from '../documents/store';
import { type ShortLink, shortLinks } from '../inviteLinks';
import { escapeHtml, htmlPage } from './layout';
import { startPage } from './startPage';

/** For links that are shared where a preview counts. */
const linkPreview = ({ title, description }: ShortLink, url: string) =>
  htmlPage(
    title,
    `<main class="message"><h1>${escapeHtml(title)}</h1><p>${escapeHtml(description)}</p>
<p><a href="${escapeHtml(url)}">Open Brivet</a></p></main>`,
  );

/** The app as files, or from the bundler's own server while someone edits it. */
export type WebApp = { folder: string } | { devServer: string };

/** The page with the two phones, and on their own ports the phones themselves. */
export function phoneRoutes(
  app: FastifyInstance,
  { webApp, phones, documents }: { webApp: WebApp; phones: string[]; documents: DocumentStore },
) {
  const isEdited = 'devServer' in webApp;
  app.get('/', (_request, reply) => reply.type('text/html').send(startPage(phones, { isEdited })));
  if (isEdited) {
    app.get('/alive', (_request, reply) => {
      reply.hijack();
      reply.raw.writeHead(200, { 'content-type': 'text/event-stream' }).write('retry: 200\n\n');
    });
  }

  for (const phone of phones) {
    const constraints = { host: new URL(phone).host };
    if ('devServer' in webApp) {
      app.register(import('@fastify/http-proxy'), { upstream: webApp.devServer, constraints });
    } else {
      app.get('/', { constraints }, (_request, reply) => reply.sendFile('index.html', webApp.folder));
      // An invite or a username link: the phone opens it with the app.
      const inApp = (url: string) => `/?link=${encodeURIComponent(phone + url)}`;
      app.get('/*', { constraints }, ({ url }, reply) => reply.redirect(inApp(url)));
      app.get<{ Params: { id: string } }>('/links/:id', { constraints }, ({ url, params }, reply) => {
        const link = shortLinks(documents).get(params.id);
        if (!link || link.opensAtOnce) return reply.redirect(inApp(url));
        return reply.type('text/html').send(linkPreview(link, inApp(url)));
      });
    }
  }
  if ('devServer' in webApp) return;

  // The build names these files after their content.
  for (const prefix of ['/_expo/', '/assets/']) {
    const root = join(webApp.folder, prefix);
    app.register(statics, { root, prefix, maxAge: '1y', immutable: true, decorateReply: false });
  }
}
