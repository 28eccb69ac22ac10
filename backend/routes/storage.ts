/*
 * Registers the routes that store, delete, locate and serve files. Uploads, deletions and address
 * lookups first pass requireOwner, which throws a Refusal unless the caller owns the folder.
 * Downloads need no sign-in: they compare the token in the query with the file's id.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { Backend } from '../backend';
import { Refusal } from '../refusal';
import { callerOf } from './functions';

type Place = { Params: { bucket: string; path: string } };

/**
 * 100 MiB, or 104,857,600 bytes. Only the upload route raises its limit to this; Fastify's own
 * default is far lower.
 */
const LARGEST_FILE = 100 * 1024 * 1024;

const notFound = () => new Refusal(404, 'storage/object-not-found', 'There is no such file.');

/** People write to their own folder only; whoever has a file's whole address can read it. */
export async function storageRoutes(app: FastifyInstance, backend: Backend) {
  const { files } = backend;
  // With the built-in parsers gone, the catch-all below hands over each body as raw bytes.
  // Otherwise an uploaded JSON file would arrive as a parsed object, and the cast to Buffer in the
  // upload route would not hold.
  app.removeAllContentTypeParsers();
  app.addContentTypeParser('*', { parseAs: 'buffer' }, (_request, body, done) => done(null, body));

  function requireOwner(request: FastifyRequest<Place>) {
    const uid = callerOf(request, backend);
    if (!uid) throw new Refusal(401, 'storage/unauthenticated', 'Sign in first: this needs a valid token.');
    // The path is one route parameter, so its slashes come percent-encoded and are decoded by now:
    // users%2Fu1%2Fa.jpg splits into users, u1 and a.jpg.
    const [root, owner, ...rest] = request.params.path.split('/');
    // Something must follow the owner, and no part may be empty or a dot segment: users/u1 alone
    // and users/u1/../u2/a.jpg are both refused, even for u1.
    const isPlain = rest.length > 0 && rest.every((part) => part !== '' && part !== '.' && part !== '..');
    if (root === 'users' && owner === uid && isPlain) return;
    throw new Refusal(403, 'storage/unauthorized', `Your files are those under users/${uid}/.`);
  }

  app.put<Place>('/storage/:bucket/:path', { bodyLimit: LARGEST_FILE }, async (request) => {
    requireOwner(request);
    const content = request.body as Buffer;
    files.put(request.params, content, request.headers['x-cache-control']?.toString());
    return { fullPath: request.params.path, size: content.length };
  });

  app.delete<Place>('/storage/:bucket/:path', async (request) => {
    requireOwner(request);
    if (!files.remove(request.params)) throw notFound();
    return {};
  });

  app.get<Place>('/storage/:bucket/:path/address', async (request) => {
    requireOwner(request);
    const url = files.addressOf(request.params);
    if (!url) throw notFound();
    return { url };
  });

  app.get<Place & { Querystring: { token?: string } }>('/storage/:bucket/:path', async (request, reply) => {
    const file = files.get(request.params);
    // An unknown file and a wrong token get the same answer, so a reply does not reveal whether
    // the path exists.
    if (!file || file.id !== request.query.token) throw notFound();
    // The options at the end stop sendFile from replacing the cache-control and content type set
    // here. The sandbox policy keeps scripts in an uploaded page or SVG from running when it is
    // opened by itself.
    return reply
      .header('cache-control', file.cacheControl)
      .header('x-content-type-options', 'nosniff')
      .header('content-security-policy', 'sandbox')
      .type(file.contentType)
      .sendFile(file.id, files.root, { cacheControl: false, contentType: false });
  });
}
