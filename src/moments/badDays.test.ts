/*
 * Plays random days on Ada's phone against a test backend and then checks that nothing was lost,
 * doubled or brought back. createPhone offers actions and mishaps and keeps its own books of what
 * was sent, given up and reacted to. The test draws 60 of these steps from a seed, lets the phone
 * calm down, and compares the books with the backend's documents and with what the app shows. The
 * order matters: the comparison only means something once nothing is left unsent.
 */
import { onlineManager } from '@tanstack/react-query';
import { waitFor } from '@testing-library/react';
import type { MomentEntry } from '../../backend/momentEntries';
import { momentsIn } from '../../backend/moments';
import { READY_PASSWORD } from '../../backend/readyPeople';
import { startTestBackend } from '../../scripts/test/backend';
import { openPhotos, takePicture } from '../../scripts/test/photosPhone';
import { randomFrom } from '../../scripts/test/randomFrom';
import { delay } from '../core/async';
import { purgeDirectory } from '../core/files';
import { override } from '../core/remoteConfig/service';
import { cacheMMKV } from '../core/stores/cache';
import { signInWithEmailAndPassword, signOut } from '../native/auth';
import { phone } from '../native/browser/phone';
import { phoneActions } from '../native/browser/phoneActions';
import { unsentReactions } from './reply/createReactionSender';

// By hand: SCHEDULES=100 npx jest src/moments/badDays, and for a single one FIRST=1234 SCHEDULES=1.
const FIRST = Number(process.env.FIRST ?? 1);
const SCHEDULES = Number(process.env.SCHEDULES ?? 5);

const backend = startTestBackend();
const signIn = (name: string) => signInWithEmailAndPassword(`${name}@example.com`, READY_PASSWORD);

beforeAll(() => {
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(console, 'log').mockImplementation();
});
// The seeds run one after another in the same process, so photos left in the cache or in the
// uploads directory could be restored by the next phone.
afterEach(async () => {
  await signOut();
  cacheMMKV.clearAll();
  await purgeDirectory('uploads');
});

const FUNCTIONS = ['postMomentV2', 'reactToMoment', 'deleteMomentV2'];
const TROUBLES = [
  { fails: true },
  { losesAnswer: true },
  { losesAnswer: true, delayMs: 100 },
  { delayMs: 100 },
  { finishesLateMs: 100 },
];

/** Ada's phone on days on which little works as it should. */
async function createPhone(random: ReturnType<typeof randomFrom>) {
  await signIn('ada');
  const picture = await takePicture();
  const photosOfBen = momentsIn(backend())
    .listShown('ada')
    .filter(({ user }) => user === 'ben')
    .map(({ canonical_uid }) => canonical_uid);
  // Replaced whenever the app restarts, so the functions below read this variable at each call and
  // must not hold on to an older app.
  let app: ReturnType<typeof openPhotos>;
  function open() {
    app = openPhotos();
    app.restoreUnsent();
  }
  open();

  // Never emptied, so a later mend calls the earlier ones again.
  const mends: (() => void)[] = [];
  const kept = new Set<string>();
  const givenUp = new Set<string>();
  const reactions: { momentUid: string; intensity: number }[] = [];
  const getFailed = () => app.getUnsent().filter(({ upload_status }) => upload_status === 'error');
  /** Photos of whose failures she heard never or more than once. */
  const misreported = new Set<string>();
  function checkNotices() {
    for (const { md5, caption = '', retry_attempts } of getFailed()) {
      const notices = phoneActions.filter(({ args }) => args[0] === md5);
      // One notice is due for the first failure and one for each retry: a photo with
      // retry_attempts of 2 must have 3 by now.
      if (notices.length !== retry_attempts + 1) misreported.add(caption);
    }
  }
  const actions = {
    async send() {
      // Giving up moves a caption from one set to the other, so the sum is the number of photos
      // sent so far and no caption comes twice. With three kept and one given up, the next is
      // "photo 4".
      const caption = `photo ${kept.size + givenUp.size}`;
      await app.send(picture, { caption });
      kept.add(caption);
    },
    react() {
      // Each is another one, so that none can pass for the one before.
      const reaction = { momentUid: random.pick(photosOfBen), intensity: reactions.length / 1000 };
      reactions.push(reaction);
      app.reactions.send({ ...reaction, ownerUid: 'ben', emoji: '🔥' });
    },
    retry() {
      checkNotices();
      app.retry();
    },
    giveUp() {
      checkNotices();
      // Read before app.giveUp, because the books need to know which photos had failed at that
      // moment.
      for (const { caption = '' } of getFailed()) {
        kept.delete(caption);
        givenUp.add(caption);
      }
      app.giveUp();
    },
    // Function and trouble are drawn separately, which allows 15 pairs, and several outages can be
    // active at once.
    trouble: () => void mends.push(backend().outages.start(random.pick(FUNCTIONS), random.pick(TROUBLES))),
    mend() {
      for (const mend of mends) mend();
    },
    goOffline: () => void Object.assign(phone, { online: false }),
    comeBack: () => void Object.assign(phone, { online: true }),
    restart() {
      app.close();
      open();
    },
    /** The server ends the session, somebody else has a look, and she returns. */
    async endSession() {
      phone.online = true;
      await signOut();
      // The app is closed only after the sign-out, so it lives through the end of the session. Ben
      // signs in without an app of his own being opened.
      app.close();
      await signIn('ben');
      await delay(random.upTo(50));
      await signOut();
      await signIn('ada');
      open();
    },
  };
  // Repeated names are weights in the joint list of 16: "send" has three places, "goOffline" one
  // and "comeBack" two. The end of a session is drawn apart from these.
  const habits = ['send', 'send', 'send', 'react', 'react', 'react', 'retry', 'giveUp', 'giveUp'] as const;
  const mishaps = ['trouble', 'trouble', 'mend', 'goOffline', 'comeBack', 'comeBack', 'restart'] as const;

  return {
    kept,
    givenUp,
    reactions,
    misreported,
    act: () => actions[random.isOnce(40) ? 'endSession' : random.pick([...habits, ...mishaps])](),
    async calmDown() {
      actions.mend();
      actions.comeBack();
      // The restoration has to be finished as well: an app that has just been opened could have an
      // empty list simply because its stored photos are not back yet.
      const isCalm = () =>
        app.store.getState().cacheRestorationTimestamp !== null &&
        app.getUnsent().length === 0 &&
        unsentReactions.read('ada').length === 0;
      // Has no limit of its own. If something can never be sent, the test ends by its timeout of
      // 60 seconds.
      while (!isCalm()) {
        // Ends all pauses between two tries.
        onlineManager.setOnline(false);
        onlineManager.setOnline(true);
        await delay(20);
        // Retries and never gives up, so every photo still in the books as kept has to arrive. It
        // also checks the notices of the last failures.
        actions.retry();
      }
    },
    countShown: (caption: string) => app.getShown(caption).length,
    close: () => app.close(),
  };
}

/**
 * Ben's history stands for that of all friends.
 */
const countReceived = (caption: string) =>
  backend()
    .documents.list<MomentEntry>('history/ben/entries', 'brivet')
    .filter(({ data }) => data.caption === caption).length;

/**
 * The intensity tells one reaction from another. With 60 steps it stays at 0.059 or below.
 */
const countReactions = ({ momentUid, intensity }: { momentUid: string; intensity: number }) =>
  backend()
    .documents.list<{ user: string; intensity: number }>(`moments/${momentUid}/reactions`)
    .filter(({ data }) => data.user === 'ada' && data.intensity === intensity).length;

/**
 * Without settings from the environment these are 1 to 5.
 */
const seeds = Array.from({ length: SCHEDULES }, (_, index) => FIRST + index);

test.each(seeds)(
  'after bad days friends have each photo and reaction once, and none that was given up (%i)',
  async (seed) => {
    await backend().reset();
    await override({
      android_upload_thumbnail_image_size: 60,
      android_upload_failure_notification_enabled: true,
    });
    const random = randomFrom(seed);
    const ada = await createPhone(random);
    for (let step = 0; step < 60; step++) {
      await ada.act();
      // The limits of 5 and 60 are both below the 100 milliseconds of the troubles, so the next
      // step can begin while an earlier call is still under way.
      await delay(random.upTo(random.pick([5, 60])));
    }
    await ada.calmDown();

    // Returns the captions and reactions themselves, so a failure names what went wrong. A kept
    // photo must be there once both for Ben and on Ada's own phone, a given-up one in neither
    // place.
    const findWrong = () => [
      ...[...ada.kept].filter((caption) => countReceived(caption) !== 1 || ada.countShown(caption) !== 1),
      ...[...ada.givenUp].filter((caption) => countReceived(caption) !== 0 || ada.countShown(caption) !== 0),
      ...ada.reactions.filter((reaction) => countReactions(reaction) !== 1),
    ];
    await waitFor(() => expect(findWrong()).toEqual([]));
    expect([...ada.misreported]).toEqual([]);
    ada.close();
  },
  60_000,
);
