/*
 * Fills a backend with people who can sign in with one shared password, and with friendships and
 * sample content among them. The people come first, each with an account, a picture, a profile and
 * an invite token. The friendships and samples follow, since they refer to these people by uid.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { PROFILE_BADGE_ID } from '../src/people/users';
import type { Backend } from './backend';
import { friendshipsIn } from './friendships';
import { inviteTokens } from './inviteLinks';
import { hashPassword } from './passwords';
import type { UserDocument } from './people';
import { addSampleCelebrity } from './samples/sampleCelebrity';
import { addSampleConversation } from './samples/sampleConversation';
import { addSampleGroup } from './samples/sampleGroup';
import { addSampleMoments } from './samples/sampleMoments';
import { addSampleWeek } from './samples/sampleWeek';

export const READY_PASSWORD = 'brivet-demo';

/** Who can sign in at once. All are in the address book of each simulated phone. */
export const readyPeople = [
  {
    uid: 'ada',
    first_name: 'Ada',
    last_name: 'Okafor',
    username: 'ada',
    email: 'ada@example.com',
    phone: '+12025550101',
    birthday: { encoded_mdd: 229 },
    badge: PROFILE_BADGE_ID,
  },
  {
    uid: 'ben',
    first_name: 'Ben',
    last_name: 'Lindqvist',
    username: 'ben',
    email: 'ben@example.com',
    phone: '+12025550102',
    birthday: { encoded_mdd: 704 },
    badge: null,
  },
  {
    uid: 'chloe',
    first_name: 'Chloé',
    last_name: 'Martin',
    username: 'chloe',
    email: 'chloe@example.com',
    phone: '+33612345678',
    birthday: { encoded_mdd: 1225 },
    badge: null,
  },
  {
    uid: 'dan',
    first_name: 'Dan',
    last_name: 'Reyes',
    username: 'dan',
    email: 'dan@example.com',
    phone: '+12025550103',
    badge: null,
  },
];

/**
 * Uids from `readyPeople`. Nobody is befriended across the pairs here, so Ada and Chloe, for
 * example, get no friendship from this list.
 */
const FRIENDSHIPS = [
  ['ada', 'ben'],
  ['chloe', 'dan'],
] as const;

export async function addReadyPeople(backend: Backend) {
  const { accounts, documents, files } = backend;
  // Hashed once before the loop, as password hashes are slow by design; all accounts get the same
  // hash.
  const passwordHash = await hashPassword(READY_PASSWORD);
  // The email is split off so that it reaches the account but not the profile, which copies the
  // rest of `person`. The phone number goes into both.
  for (const { email, ...person } of readyPeople) {
    const { uid, first_name, last_name, phone } = person;
    accounts.create({ uid, email, phone, passwordHash, displayName: `${first_name} ${last_name}` });
    accounts.update(uid, { emailVerified: true });

    // Somebody new in the list needs a picture named after the uid in this folder; without it the
    // read throws and the people after them are not added.
    const picture = readFileSync(join(__dirname, 'pictures', `${uid}.svg`));
    const place = { bucket: 'default', path: `users/${uid}/public/profile_pic.svg` };
    const profile = { ...person, temp: false, profile_picture_url: files.put(place, picture) };
    documents.set(`users/${uid}`, profile satisfies UserDocument);
    inviteTokens(documents).set(uid, { uid });
  }
  for (const [one, other] of FRIENDSHIPS) friendshipsIn(documents).befriend(one, other);
  addSampleCelebrity(backend);
  addSampleMoments(backend, { between: ['ada', 'ben'], count: 6 });
  addSampleConversation(backend, ['ada', 'ben']);
  addSampleGroup(
    backend,
    readyPeople.map(({ uid }) => uid),
  );
  addSampleWeek(backend, 'ben');
}
