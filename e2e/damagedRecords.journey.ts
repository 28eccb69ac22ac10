/*
 * Seeds a backend with records that each have one member swapped for an odd value, then checks on
 * Ada's phone that the sound records beside them still appear. The schemas decide which members
 * are damaged, so a member added to one of them gets its own bad copy without a change here.
 * Everything is seeded before the phone opens, so the app meets the damage on its first load.
 * After the history and the friends, the test spoils what the app has stored on the phone and
 * starts it once more.
 */
import { Timestamp } from '../backend/documents/timestamp';
import { friendshipsIn } from '../backend/friendships';
import type { MomentEntry } from '../backend/momentEntries';
import type { RunningBackend } from '../backend/server';
import { MomentOverlaySchema } from '../src/captions/display/momentOverlaySchema';
import { HistoryEntrySchema } from '../src/moments/store/historyEntrySchema';
import { UserSchema } from '../src/people/users';
import { expect, tap, test } from './fixtures';

/**
 * Dealt out by a member's place in its schema: the first gets 42, the fifth null, the sixth 42
 * again.
 */
const ODD_VALUES = [42, { odd: null }, [null], true, null];

/** One copy of a record for each member that its schema names, with that member as it must never be. */
const damage = <Sound extends object>({ shape }: { shape: object }, sound: Sound): Sound[] =>
  Object.keys(shape).map((member, index) => ({ ...sound, [member]: ODD_VALUES[index % ODD_VALUES.length] }));

/** Sets damaged moments between two sound ones, the newest of all. */
function addMoments({ documents }: RunningBackend) {
  const entries = 'history/ada/entries';
  const samples = documents.list<MomentEntry>(entries, 'brivet').map(({ data }) => data);
  const sound = samples.find(({ overlays }) => overlays) as MomentEntry;
  const [overlay] = sound.overlays as [{ data: object }];
  // Without the sample's overlays, these two differ from it in their caption, which is the text
  // that the test looks for.
  const withWords = (caption: string) => ({ ...sound, caption, overlays: undefined });
  const moments = [
    withWords('Newest'),
    ...damage(HistoryEntrySchema, sound),
    ...damage(MomentOverlaySchema, overlay).map((odd) => ({ ...sound, overlays: [odd] })),
    ...damage(MomentOverlaySchema.shape.data, overlay.data).map((data) => ({
      ...sound,
      overlays: [{ ...overlay, data }],
    })),
    withWords('Oldest'),
  ];
  for (const [index, moment] of moments.entries()) {
    const id = `moment-${index}`;
    const { canonical_uid, date } = moment;
    // The spread in `damage` keeps untouched members identical, so `===` tells whether one of
    // these two was the damaged one. If so, both stay as they are; otherwise `place` would write
    // over the very value under test.
    const isSound = canonical_uid === sound.canonical_uid && date === sound.date;
    // Index 0 is dated one minute ago, index 1 two minutes ago, and so on, which puts "Newest"
    // first and "Oldest" behind all the damaged ones.
    const place = { canonical_uid: id, date: Timestamp.fromMillis(Date.now() - (index + 1) * 60_000) };
    documents.set(`${entries}/${id}`, { ...moment, md5: id, ...(isSound && place) }, 'brivet');
  }
}

function addFriends({ documents }: RunningBackend) {
  const sound = { uid: '', first_name: 'Robin', last_name: 'Vale', temp: false };
  for (const [index, user] of damage(UserSchema, sound).entries()) {
    const uid = `friend-${index}`;
    // Copies with an untouched uid get that of their document. The one with a damaged uid keeps
    // it, and is befriended under its document's id all the same.
    documents.set(`users/${uid}`, { ...user, ...(user.uid === '' && { uid }) });
    friendshipsIn(documents).befriend('ada', uid);
  }
}

test('damaged records and stores hide nothing of what is sound beside them', async ({
  openPhoneOf,
  backend,
}) => {
  backend.remoteConfig.set('android_history_friend_card_enabled', false);
  addMoments(backend);
  addFriends(backend);
  const phone = await openPhoneOf('ada');
  const openHistory = async () => {
    await phone.getByText('Newest').waitFor({ state: 'attached' });
    await tap(phone.getByText('History', { exact: true }));
    await expect(phone.getByText('Newest')).toBeInViewport({ ratio: 1 });
  };

  await openHistory();
  // The handle holds on to the scrolling element itself, so turning pages doesn't depend on
  // "Newest" staying in the document.
  const pager = await phone.getByText('Newest').evaluateHandle((text) => text.closest('[data-snap]'));
  const turnPage = async () => {
    await pager.evaluate((element) => element?.scrollBy(0, element.clientHeight));
    return phone.getByText('Oldest').count();
  };
  // Each poll turns one more page, so the number of damaged moments that take up a page needn't be
  // known.
  await expect.poll(turnPage, { intervals: [100] }).toBe(1);

  await phone.reload();
  await tap(phone.getByRole('button', { name: /\d+ Friends/ }));
  await tap(phone.getByRole('button', { name: 'Show more' }).first());
  await expect(phone.getByText('Ben Lindqvist')).toBeAttached();
  // Several damaged copies still bear this name, and without `first()` the locator would be
  // refused as ambiguous.
  await expect(phone.getByText('Robin Vale').first()).toBeAttached();

  await phone.evaluate(() => {
    const odd = ['null', '{"odd":null}', '[null,{"odd":[]}]', '{"cut', '42'];
    // Keys that begin with "brivet." are spared. The others get JSON of the wrong form or, with
    // the fourth value, text that can't be parsed at all.
    const stored = Object.keys(localStorage).filter((key) => !key.startsWith('brivet.'));
    for (const [index, key] of stored.entries()) localStorage.setItem(key, odd[index % odd.length] ?? '');
  });
  await phone.reload();
  await openHistory();
});
