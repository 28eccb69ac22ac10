/*
 * Registers the helper routes: the outbox, the remote values, the reset and the socket for pushes.
 * The outbox and the remote values answer at one address in two forms, and wantsPage picks HTML
 * for a browser and plain data for other callers. The page functions at the end only turn the data
 * they are given into markup and escape the texts they show. All state lives in the backend, so a
 * changed value shows up at the next read.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { z } from 'zod';
import { documentId } from '../../src/core/contract';
import type { Backend } from '../backend';
import type { OutboxEntry } from '../outbox';
import { parseInput } from '../parseInput';
import type { UserDocument } from '../people';
import { escapeHtml, htmlPage } from './layout';

const wantsPage = ({ headers }: FastifyRequest) => headers.accept?.includes('text/html') ?? false;

/** What exists only here: reading what people would get, setting remote values, starting anew. */
export function toolRoutes(
  app: FastifyInstance,
  { backend, reset }: { backend: Backend; reset(): Promise<void> },
) {
  const { documents, outbox, remoteConfig, pushes } = backend;

  /** Pushes go to an id, and reports begin with one. */
  const nameFirst = (text: string) =>
    text.replace(/^[^\s/]+/, (uid) => documents.get<UserDocument>(`users/${uid}`)?.first_name || uid);

  app.get<{ Querystring: { to?: string } }>('/outbox', async (request, reply) => {
    // Without "to" in the query, list is called with undefined.
    const entries = outbox.list(request.query.to);
    // Data callers get the entries with their ids untouched; names are put in for the page alone.
    // An id without a user document, or with an empty first name, stays as it is.
    if (!wantsPage(request)) return entries;
    const named = entries.map((entry) => ({
      ...entry,
      to: nameFirst(entry.to),
      text: nameFirst(entry.text),
    }));
    return reply.type('text/html').send(outboxPage(named));
  });

  app.get('/remote-config/values', async () => remoteConfig.values());

  app.get('/remote-config', async (request, reply) => {
    const values = remoteConfig.values();
    return wantsPage(request) ? reply.type('text/html').send(remoteConfigPage(values)) : values;
  });

  /** A record from key to value; null brings the first value back. */
  app.post('/remote-config', async (request) => {
    // The whole body is parsed before the loop sets the first value. The values stay unknown here,
    // since null has a meaning of its own.
    const values = parseInput(z.record(documentId, z.unknown()), request.body);
    for (const [key, value] of Object.entries(values)) remoteConfig.set(key, value);
    return remoteConfig.values();
  });

  app.post('/reset', async () => {
    // Awaited, so that a caller who has the answer can rely on the reset being over.
    await reset();
    return {};
  });

  // The token travels in the query because a browser's WebSocket cannot send headers of its own.
  app.get<{ Querystring: { token: string } }>('/pushes', { websocket: true }, (socket, { query }) => {
    pushes.connect(query.token, socket);
  });
}

/**
 * Gives 24-hour time such as 14:05:09, in the time zone of the server and not of the reader.
 */
const time = (iso: string) => new Date(iso).toLocaleTimeString('en-GB');

function outboxPage(entries: OutboxEntry[]) {
  const items = entries.map(
    ({ kind, to, text, code, link, data, sentAt }) => `
<li>
  <header><b>${kind}</b> to ${escapeHtml(to)} <time>${time(sentAt)}</time></header>
  <p>${escapeHtml(text)}</p>
  ${code ? `<output>${code}</output>` : ''}
  ${link ? `<a href="${escapeHtml(link)}">Open the link</a>` : ''}
  ${data ? `<code>${escapeHtml(JSON.stringify(data))}</code>` : ''}
</li>`,
  );
  const empty = '<p>Nothing yet. Codes, mails and pushes appear here.</p>';
  // The page reloads itself three seconds after each load, which keeps the list current. The
  // address stays the same, and with it a "to" filter.
  return htmlPage(
    'Outbox',
    `<main class="tool"><h1>Outbox</h1><ul>${items.join('') || empty}</ul></main>
<script>setTimeout(() => location.reload(), 3000)</script>`,
  );
}

function remoteConfigPage(values: Record<string, string>) {
  // The field grows by one row for every 80 characters begun, up to 12: 200 characters give 3
  // rows, and 2,000 would give 25 but are held at 12.
  const rows = Object.entries(values).map(
    ([key, value]) => `
<li><form data-key="${escapeHtml(key)}">
  <label>${escapeHtml(key)}<textarea rows="${Math.min(12, Math.ceil(value.length / 80))}">${escapeHtml(value)}</textarea></label>
  <button>Set</button><button type="reset">Back</button>
</form></li>`,
  );
  // The last form is for a new key. It has no data-key, because its key is still to be typed.
  return htmlPage(
    'Remote values',
    `<main class="tool"><h1>Remote values</h1>
<p>A phone takes changed values over when it starts the next time.</p>
<ul>${rows.join('')}<li><form><label><input placeholder="another_key" required><textarea></textarea></label><button>Set</button></form></li></ul></main>
<script src="/pages/remoteConfig.js"></script>`,
  );
}
