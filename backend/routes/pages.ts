/*
 * Serves what a browser opens outside the app: static files, drawn photos, a sample song, launcher
 * icons, short text pages, and the two pages behind mailed links. Those two turn a token into a
 * uid through `sessions`, and change the account only if there is one. Confirming an address takes
 * a single GET; a new password takes a page with a form and then a POST.
 */
import { join } from 'node:path';
import statics from '@fastify/static';
import type { FastifyInstance } from 'fastify';
import { z } from 'zod';
import { SHORTEST_PASSWORD } from '../../src/login/contract';
import { APP_ICON_IOS_MAP, isAppIcon } from '../../src/telemetry/appIconNames';
import type { Backend } from '../backend';
import { parseInput } from '../parseInput';
import { hashPassword } from '../passwords';
import { drawPhoto } from '../photos/drawPhoto';
import { playSampleSong } from '../samples/sampleSong';
import { htmlPage } from './layout';

/**
 * Neither the title inside the heading nor the text is escaped, so pass only texts written in the
 * code, not input from a request.
 */
const message = (title: string, text: string) =>
  htmlPage(title, `<main class="message"><h1>${title}</h1><p>${text}</p></main>`);

const SPENT = message('This link has expired', 'Ask for a new one in the app.');

/** The web pages that links from mails and from the app lead to. */
export function pageRoutes(app: FastifyInstance, { accounts, passwordAttempts, sessions }: Backend) {
  // Fastify lets a reply be decorated with `sendFile` only once, so these repeated registrations
  // switch that off; otherwise the server would fail at start.
  for (const folder of ['pages', 'pictures']) {
    const root = join(__dirname, '..', folder);
    app.register(statics, { root, prefix: `/${folder}/`, decorateReply: false });
  }
  app.register(statics, {
    root: join(__dirname, '../../node_modules/@expo-google-fonts/nunito'),
    prefix: '/fonts/',
    decorateReply: false,
  });

  // Browsers may keep a photo for a year (31,536,000 seconds) without asking again, so a seed has
  // to stand for the same picture for good. A changed drawing needs a new seed to be seen.
  app.get<{ Params: { seed: string } }>('/photos/:seed.jpg', async ({ params }, reply) =>
    reply
      .type('image/jpeg')
      .header('cache-control', 'public, max-age=31536000, immutable')
      .send(await drawPhoto(Number(params.seed))),
  );

  // Made at the first request and then kept in memory, so a server that nobody asks for the song
  // never spends the time on it.
  let song: Buffer | undefined;
  app.get('/sounds/song.wav', (_request, reply) => {
    song ??= playSampleSong();
    return reply.type('audio/wav').header('cache-control', 'public, max-age=31536000, immutable').send(song);
  });

  app.get<{ Params: { id: string } }>('/launcher-icons/:id', ({ params: { id } }, reply) => {
    // Only names from the map, or `gold`, get into the file name, never the id from the address.
    // Unknown ids and `Default` both give the gold icon.
    const name = isAppIcon(id) && id !== 'Default' ? APP_ICON_IOS_MAP[id] : 'gold';
    return reply.sendFile(`ic_${name}.png`, join(__dirname, '../../assets/png/app_icons'));
  });

  app.get('/open_graph_image.png', (_request, reply) =>
    reply.sendFile('icon.png', join(__dirname, '../../assets/images')),
  );

  const texts = {
    '/terms': ['Terms', 'Be kind, and send only what your friends want to see.'],
    '/privacy': ['Privacy', 'Your photos go to the friends you choose, and to nobody else.'],
    '/secret': ['You found it', 'This page is a secret between you and Brivet.'],
    '/store': ['Brivet in the store', 'A release build leads to its page in the app store.'],
    '/help': ['Help', 'How can we help?'],
    '/help/parents': ['For parents', 'Photos reach only the friends that your child has accepted.'],
    '/help/photos': [
      'My photos don’t arrive',
      'In your history, “Uploading...” under a photo means that it is still on its way. If it failed, press “Retry” there.',
    ],
    '/help/widget': [
      'My widget shows nothing',
      'It is empty until a friend sends you a photo. If it isn’t on your home screen yet, open your profile and choose “How to add the widget”.',
    ],
    '/help/safety': ['Safety', 'Report a photo or a message from its menu, and block whoever bothers you.'],
    '/social/*': ['Brivet elsewhere', 'A release build leads to our page on this network.'],
  } satisfies Record<string, [string, string]>;
  for (const [path, [title, text]] of Object.entries(texts)) {
    app.get(path, (_request, reply) => reply.type('text/html').send(message(title, text)));
  }

  app.get<{ Querystring: { token: string } }>('/verify-email', async ({ query }, reply) => {
    // Without a uid no account is touched, and the page says that the link has expired.
    const uid = sessions.uidOfToken('verifyEmail', query.token);
    if (uid) accounts.update(uid, { emailVerified: true });
    return reply.type('text/html').send(uid ? message('Thank you', 'Your address is confirmed.') : SPENT);
  });

  // The page is the same for everybody and doesn't look at the token; that is checked when the new
  // password is posted.
  app.get('/reset-password', async (_request, reply) =>
    reply.type('text/html').send(
      htmlPage(
        'New password',
        `<main class="message"><h1>New password</h1>
<form id="password"><input type="password" minlength="${SHORTEST_PASSWORD}" required autofocus placeholder="At least ${SHORTEST_PASSWORD} characters">
<button>Save</button></form></main><script src="/pages/resetPassword.js"></script>`,
      ),
    ),
  );

  app.post('/reset-password', async ({ body }) => {
    // The length is checked again because `minlength` in the form binds only the browser, not
    // somebody who posts directly.
    const { token, password } = parseInput(
      z.object({ token: z.string(), password: z.string().min(SHORTEST_PASSWORD) }),
      body,
    );
    const uid = sessions.uidOfToken('resetPassword', token);
    // An expired link is answered as an ordinary reply with a `text`, in the same shape as
    // success, not as an error status.
    if (!uid) return { text: 'This link has expired. Ask for a new one in the app.' };
    accounts.changePassword(uid, await hashPassword(password));
    passwordAttempts.succeeded(uid);
    return { text: 'Your password is changed. Sign in with it.' };
  });
}
