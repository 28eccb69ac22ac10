/*
 * Drives Ada's phone in a browser through the Memories tab while reading and changing the same
 * data on the backend. The tests send or delete photos, open days from the calendar, play and
 * download the film of a month, and cut the network. Expected labels are computed from the current
 * date, so they follow whatever day the run falls on. Backend lists are reread at each call, which
 * lets a test compare what the phone shows with what is stored.
 */
import { readFile } from 'node:fs/promises';
import type { Page } from '@playwright/test';
import { DateTime } from 'luxon';
import type { MomentEntry } from '../backend/momentEntries';
import { callAs } from '../scripts/test/callAs';
import { expect, press, tap, test } from './fixtures';

const getPlayButton = (phone: Page) => phone.getByText('PLAY', { exact: true });
const openMemories = (phone: Page) => tap(phone.getByRole('tab', { name: 'Memories' }));

test('a photo just sent stands on today, opens out of its day and lands there again', async ({
  openPhoneOf,
  backend,
}) => {
  // Reads the backend anew at each call, so it can be polled. The filter keeps a friend's entry in
  // the same history from being counted as a photo of Ada's.
  const listSent = () =>
    backend.documents
      .list<{ user: string; thumbnail_url: string }>('history/ada/entries', 'brivet')
      .filter(({ data }) => data.user === 'ada');
  const phone = await openPhoneOf('ada');
  await press(phone, 'Take a photo');
  // Counted before the press, or a fast send would already be in the number and the poll would
  // wait for one photo too many.
  const before = listSent().length;
  await press(phone, 'Send');
  await expect.poll(() => listSent().length).toBe(before + 1);

  await openMemories(phone);
  const today = phone.getByRole('button', { name: DateTime.now().toFormat('d LLLL yyyy') });
  // Relies on the list ending with the newest entry.
  const sent = listSent().at(-1)?.data.thumbnail_url;
  await expect(today.locator('img')).toHaveAttribute('src', String(sent));
  // Eleven days in a row, and this one.
  await expect(today).toHaveText('12');

  // Measured before the day opens, so that the last line can demand the very same position and
  // size after closing.
  const place = await today.boundingBox();
  await today.click();
  // On 3 May this is ^May 3(st|nd|rd|th)$. The anchors matter: without them "May 3" could be found
  // within a longer text.
  const date = phone.getByText(new RegExp(`^${DateTime.now().toFormat('LLLL d')}(st|nd|rd|th)$`));
  await expect(date).toBeVisible();
  const share = phone.getByRole('button', { name: 'Share', exact: true });
  await expect(share).toBeVisible();
  // Today has a few photos from before; the fifth newest is an older day's.
  for (const moment of ['Moment 3', 'Moment 5']) await phone.getByLabel(moment, { exact: true }).click();
  // The heading of today goes away because the chosen moment belongs to another day, without the
  // viewer having been closed.
  await expect(date).toBeHidden();

  await phone.keyboard.press('Escape');
  await expect(share).toHaveCount(0);
  expect(await today.boundingBox()).toEqual(place);
});

/** How long a film is, and how many of its pictures at five places differ. */
const watch = (phone: Page, film: Buffer) =>
  phone.evaluate(async (content) => {
    const video = document.createElement('video');
    // Has to be called before the step that causes the event, since a listener added later would
    // wait forever.
    const happens = (event: string) => new Promise((resolve) => video.addEventListener(event, resolve));
    video.src = `data:video/mp4;base64,${content}`;
    await happens('loadeddata');
    const context = new OffscreenCanvas(16, 16).getContext('2d');
    const pictures = new Set<string | undefined>();
    // Shares of the length, so any film will do: one of 10 seconds is looked at after 1, 3, 5, 7
    // and 9, clear of both ends.
    for (const share of [0.1, 0.3, 0.5, 0.7, 0.9]) {
      const isThere = happens('seeked');
      video.currentTime = share * video.duration;
      await isThere;
      context?.drawImage(video, 0, 0, 16, 16);
      // Joined into a text because a Set compares texts by content but arrays by identity; five
      // arrays would count as five different pictures even if all were equal.
      pictures.add(context?.getImageData(0, 0, 16, 16).data.join());
    }
    return { seconds: video.duration, pictures: pictures.size };
  }, film.toString('base64'));

test('the film of a month plays to its end, and is kept as a video of its photos', async ({
  openPhoneOf,
}) => {
  const phone = await openPhoneOf('ada');
  await openMemories(phone);
  await getPlayButton(phone).click();
  await expect(phone.getByText('Share with friends!')).toBeVisible({ timeout: 40_000 });
  // Waiting starts before the press, so that a download that begins at once isn't missed.
  const download = phone.waitForEvent('download');
  await press(phone, 'Download');
  const film = await watch(phone, await readFile(await (await download).path()));
  expect(film.seconds).toBeGreaterThan(3);
  // Some photos look alike.
  expect(film.pictures).toBeGreaterThan(1);

  await press(phone, 'Dismiss');
  await expect(getPlayButton(phone)).toBeVisible();
});

test('a photo deleted elsewhere makes room for the one before, and so does its day', async ({
  openPhoneOf,
  backend,
}) => {
  const phone = await openPhoneOf('ada');
  await openMemories(phone);
  const daysAgo = (days: number) => DateTime.now().minus({ days });
  const day = phone.getByRole('button', { name: daysAgo(5).toFormat('d LLLL yyyy') });
  const headingOf = (date: DateTime) =>
    phone.getByText(new RegExp(`^${date.toFormat('LLLL d')}(st|nd|rd|th)$`));
  await tap(day);
  await expect(headingOf(daysAgo(5))).toBeVisible();

  // Takes in everything Ada sent on that calendar day, whatever the hour. If one entry stayed, the
  // day would rightly stay too, and the expectations below would fail.
  const deleted = backend.documents
    .list<MomentEntry>('history/ada/entries', 'brivet')
    .filter(
      ({ data }) => data.user === 'ada' && daysAgo(5).hasSame(DateTime.fromJSDate(data.date.toDate()), 'day'),
    );
  for (const { id } of deleted) {
    await callAs(backend, 'ada', 'deleteMomentV2', {
      owner_uid: 'ada',
      moment_uid: id,
      delete_globally: true,
    });
  }
  // Nobody touched the phone: the open viewer moves by itself from the emptied day, five days ago,
  // to the one before it.
  await expect(headingOf(daysAgo(6))).toBeVisible();
  await phone.keyboard.press('Escape');
  await expect(headingOf(daysAgo(6))).toBeHidden();
  await expect(day).toHaveCount(0);

  // Whoever turns back while a day still opens doesn't have to press twice.
  await tap(phone.getByRole('button', { name: daysAgo(6).toFormat('d LLLL yyyy') }));
  await phone.keyboard.press('Escape');
  await expect(headingOf(daysAgo(6))).toBeHidden();
});

test('memories opened without a network come as soon as there is one', async ({ openPhoneOf }) => {
  const phone = await openPhoneOf('ada');
  // A browser fetches the pages beside the camera only behind the first screen.
  await press(phone, 'Account');
  // Waits until the page beside the camera is really there, because once the network is cut its
  // code could no longer be fetched.
  await expect(phone.getByText('Widget setup')).toBeInViewport();
  await phone.keyboard.press('Escape');
  await phone.context().setOffline(true);
  await openMemories(phone);
  await expect(phone.getByText(DateTime.now().toFormat('LLLL yyyy'), { exact: true })).toBeVisible();
  // The history has brought the last three months.
  const longAgo = DateTime.now().minus({ months: 4 }).toFormat('LLLL yyyy');
  // In June this looks for "1 February" to "9 February" with the year; the anchors keep "11
  // February" from matching by its last digit.
  const days = phone.getByRole('button', { name: new RegExp(`^[1-9] ${longAgo}$`) });
  // Checked while still offline, so that the days found afterwards must have come with the
  // network.
  await expect(days).toHaveCount(0);
  await phone.context().setOffline(false);
  await expect(days.first()).toBeVisible();
});

test('whoever has hardly sent anything in many years opens the day of it, but gets no film', async ({
  openPhoneOf,
  backend,
}) => {
  const lastMonth = DateTime.now().minus({ months: 1 }).startOf('month');
  // The event runs from yesterday to tomorrow, so it is on now, but its film covers only the first
  // days of last month. In May that is 1 to 6 April, while the one photo sent below is from today
  // and falls outside.
  backend.remoteConfig.set('widget_rewind_event', {
    uid: 'few',
    override_monthly_schedule: lastMonth.toFormat('yyyy-MM'),
    start_at: DateTime.now().minus({ days: 1 }).toISO(),
    end_at: DateTime.now().plus({ days: 1 }).toISO(),
    playback_config: {
      absolute_start_date: lastMonth.toISO(),
      absolute_end_date: lastMonth.plus({ days: 5 }).toISO(),
    },
  });
  const listMoments = () => backend.documents.list('history/ada/entries', 'brivet');
  // Clears the history before the phone opens, so the photo sent below is the only one and the
  // poll can expect a length of exactly 1.
  for (const { id } of listMoments()) backend.documents.delete(`history/ada/entries/${id}`, 'brivet');
  backend.accounts.update('ada', { createdAt: '1999-12-24T12:00:00Z' });
  const phone = await openPhoneOf('ada');
  await press(phone, 'Take a photo');
  await press(phone, 'Send');
  await expect.poll(listMoments).toHaveLength(1);
  await openMemories(phone);
  await tap(phone.getByRole('button', { name: DateTime.now().toFormat('d LLLL yyyy') }));
  await tap(phone.getByRole('button', { name: 'Dismiss', exact: true }));

  await tap(getPlayButton(phone));
  await expect(phone.getByText('Not enough photos')).toBeVisible();
  await press(phone, 'OK');
  await expect(getPlayButton(phone)).toBeVisible();
});
