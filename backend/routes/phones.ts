import { join } from 'node:path';
import statics from '@fastify/static';
import type { FastifyInstance } from 'fastify';
import { startPage } from './startPage';

interface Options {
  /** The folder of the built app. */
  webApp: string;
  phones: string[];
}

/** The page with the two phones, and on their own ports the phones themselves. */
export function phoneRoutes(app: FastifyInstance, { webApp, phones }: Options) {
  const isPhone = ({ host }: { host: string }) => phones.includes(`http://${host}`);

  app.get('/', async (request, reply) => {
    if (isPhone(request)) return reply.sendFile('index.html', webApp);
    return reply.type('text/html').send(startPage(phones));
  });

  // The build names these files after their content.
  for (const prefix of ['/_expo/', '/assets/']) {
    const root = join(webApp, prefix);
    app.register(statics, { root, prefix, maxAge: '1y', immutable: true, decorateReply: false });
  }

  // An invite or a username link: the phone opens it with the app.
  app.setNotFoundHandler(async (request, reply) => {
    const { host, url } = request;
    if (isPhone(request) && request.headers.accept?.includes('text/html')) {
      return reply.redirect(`/?link=${encodeURIComponent(`http://${host}${url}`)}`);
    }
    return reply.status(404).send({ error: { status: 'NOT_FOUND', message: `There is nothing at ${url}.` } });
  });
}
