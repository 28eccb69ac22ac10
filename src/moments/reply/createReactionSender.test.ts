import { onlineManager } from '@tanstack/react-query';
import { waitFor } from '@testing-library/react';
import { momentsIn } from '../../../backend/moments';
import { READY_PASSWORD } from '../../../backend/readyPeople';
import { startTestBackend } from '../../../scripts/test/backend';
import { callAs } from '../../../scripts/test/callAs';
import { delay } from '../../core/async';
import { SERVER_NEEDS } from '../../core/serverNeeds';
import { cacheMMKV } from '../../core/stores/cache';
import { signInWithEmailAndPassword, signOut } from '../../native/auth';
import { createReactionSender, unsentReactions } from './createReactionSender';

const backend = startTestBackend();
const signIn = (name: string) => signInWithEmailAndPassword(`${name}@example.com`, READY_PASSWORD);

let life: AbortController;
function openApp() {
  life = new AbortController();
  const sender = createReactionSender('ada', life.signal);
  sender.resume();
  return sender;
}

beforeEach(async () => {
  await backend().reset();
  jest.spyOn(console, 'error').mockImplementation();
  await signIn('ada');
});
afterEach(async () => {
  life.abort();
  onlineManager.setOnline(true);
  await signOut();
  cacheMMKV.clearAll();
});

function getPhotoOfBen() {
  const photo = momentsIn(backend())
    .listShown('ada')
    .find(({ user }) => user === 'ben');
  return { momentUid: photo?.canonical_uid ?? '', ownerUid: 'ben' };
}
const listReactions = (momentUid: string) =>
  backend()
    .documents.list<{ user: string; string: string }>(`moments/${momentUid}/reactions`)
    .map(({ data }) => `${data.user} ${data.string}`);

test('reactions wait for the network and a restart, and go out in the name of their sender alone', async () => {
  const photo = getPhotoOfBen();
  const before = listReactions(photo.momentUid);
  onlineManager.setOnline(false);
  const { send, isSending } = openApp();
  for (const emoji of ['🌊', '🌋']) send({ ...photo, emoji, intensity: 0 });
  await delay(50);
  // Another press is welcome: nothing is on its way.
  expect(isSending(photo.momentUid)).toBe(false);

  // The server has ended her session, and the screens are still to go.
  await signOut();
  await signIn('ben');
  onlineManager.setOnline(true);
  await delay(100);
  life.abort();
  expect(listReactions(photo.momentUid)).toEqual(before);

  await signOut();
  await signIn('ada');
  openApp();
  await waitFor(() =>
    expect(listReactions(photo.momentUid).sort()).toEqual([...before, 'ada 🌊', 'ada 🌋'].sort()),
  );
  await waitFor(() => expect(unsentReactions.read('ada')).toEqual([]));
});

test('the same emoji sent again is another one, also when the server was out of order meanwhile', async () => {
  const photo = getPhotoOfBen();
  const { send } = openApp();
  const wave = { ...photo, emoji: '🌊', intensity: 0 };
  const countWaves = () => listReactions(photo.momentUid).filter((one) => one === 'ada 🌊').length;
  send(wave);
  await waitFor(() => expect(unsentReactions.read('ada')).toEqual([]));
  const mend = backend().outages.start('reactToMoment', { fails: true });
  send(wave);
  await delay(SERVER_NEEDS / 2);
  mend();
  await waitFor(() => expect(unsentReactions.read('ada')).toEqual([]), { timeout: 5000 });
  expect(countWaves()).toBe(2);
});

test('a reaction of which the server refuses to tell whether it arrived is given up', async () => {
  const photo = getPhotoOfBen();
  const { send, isSending } = openApp();
  const mend = backend().outages.start('reactToMoment', { fails: true, delayMs: 50 });
  send({ ...photo, emoji: '🌊', intensity: 0 });
  await waitFor(() => expect(isSending(photo.momentUid)).toBe(true));
  await callAs(backend(), 'ben', 'removeFriend', { user_uid: 'ada' });
  await waitFor(() => expect(unsentReactions.read('ada')).toEqual([]), { timeout: 5000 });
  mend();
  expect(listReactions(photo.momentUid)).not.toContain('ada 🌊');
});
