import type { Locator, Page } from '@playwright/test';
import { callAs } from '../scripts/test/callAs';
import { expect, isInReach, openNotification, press, setOnline, tap, tapWidget, test } from './fixtures';

async function swipe(phone: Page, x: number) {
  await phone.mouse.move(206 - x / 2, 350);
  await phone.mouse.down();
  await phone.mouse.move(206 + x / 2, 350, { steps: 8 });
  await phone.mouse.up();
}

test('whoever comes from the widget sees what is new, answers it, and is done', async ({
  openPhoneOf,
  backend,
}) => {
  const ben = await openPhoneOf('ben');
  const shutter = ben.getByRole('button', { name: 'Take a photo' });
  const [sent] = backend.documents.list<{ thumbnail_url: string }>('history/ada/entries', 'brivet');
  const send = async (...captions: string[]) => {
    for (const caption of captions) {
      const moment = { thumbnail_url: sent?.data.thumbnail_url, caption, md5: caption, recipients: [] };
      await callAs(backend, 'ada', 'postMomentV2', moment);
    }
  };

  // The widget hears of a photo from its push.
  await expect.poll(() => backend.documents.list('devices', 'private')).toHaveLength(1);
  // Whoever has never looked sees what the widget shows, and is done with it.
  await send('Good night');
  await expect(ben.getByText('5', { exact: true })).toBeVisible();
  await tapWidget(ben);
  const cards = ben.getByRole('dialog', { name: "You've got new Brivets!" });
  await tap(cards.getByRole('button', { name: "You've got new Brivets!" }));
  await expect(cards.getByText('Good night')).toBeInViewport();
  const photoInFront = cards.getByRole('button', { name: 'Ada' });
  await expect(photoInFront).toBeVisible();
  // Sooner it takes a tap for the second one on the card before.
  await ben.waitForTimeout(500);
  await tap(photoInFront);
  await expect(cards).toBeHidden();

  await send('Too early', 'Breakfast', 'On my way', 'There', 'Not for you');
  const readWidget = () => ben.evaluate(() => localStorage.getItem('widget.appData'));
  await expect.poll(readWidget).toContain('Not for you');
  const takeBack = async (caption: string) => {
    const photo = backend.documents
      .list<{ caption?: string }>('history/ada/entries', 'brivet')
      .find(({ data }) => data.caption === caption);
    const deletion = { owner_uid: 'ada', moment_uid: photo?.id, delete_globally: true };
    await callAs(backend, 'ada', 'deleteMomentV2', deletion);
  };
  await takeBack('Not for you');
  // The widget goes back to the one before.
  await expect.poll(readWidget).toContain('There');
  const count = ben.getByText('4', { exact: true });
  await expect(count).toBeVisible();
  // The sheet closes with its page, and holds nothing back.
  await press(ben, 'Account');
  await tap(ben.getByText('Choose camera theme'));
  await expect(ben.getByRole('dialog')).toBeInViewport();
  await tapWidget(ben);
  await expect(cards).toBeVisible();
  // Whoever opens a notification meanwhile sees what it is about, and the cards the next time.
  const [conversation] = backend.documents.list('users/ben/conversations');
  await openNotification(ben, { type: 'chat-message', conversationId: conversation?.id });
  await expect(cards).toBeHidden();
  await expect(ben.getByText('I bring the flask').last()).toBeInViewport({ ratio: 1 });
  await tapWidget(ben);

  // What somebody picks for a photo that has gone is not for the next one.
  await tap(cards.getByRole('button', { name: 'Reactions' }));
  const emoji = ben.getByRole('button', { name: '😃', exact: true });
  await expect(emoji).toBeVisible();
  await takeBack('Too early');
  await expect(cards.getByText('Too early')).toHaveCount(0);
  await tap(emoji);
  await expect(emoji).toBeHidden();

  await expect(cards.getByText('Breakfast')).toBeInViewport();
  // Without a network they wait, and none keeps people from the next.
  await setOnline(ben, false);
  for (const emoji of ['😍', '🥰']) await tap(cards.getByRole('button', { name: emoji }));
  await setOnline(ben, true);
  const reactions = () =>
    backend.documents
      .list<{ caption?: string }>('history/ada/entries', 'brivet')
      .filter(({ data }) => data.caption === 'Breakfast')
      .flatMap(({ id }) => backend.documents.list<{ string: string }>(`moments/${id}/reactions`))
      .map(({ data }) => data.string);
  await expect.poll(reactions).toEqual(['😍', '🥰']);

  await swipe(ben, -300);
  await expect(cards.getByText('Breakfast')).toBeHidden();
  await tap(cards.getByRole('button', { name: 'Send message...' }));
  await ben.getByPlaceholder('Reply to Ada...').fill('Safe travels!');
  await ben.keyboard.press('Enter');
  await expect
    .poll(() => backend.documents.list('users/ada/conversations')[0]?.data)
    .toMatchObject({ latest_message: { body: 'Safe travels!' } });
  await expect(ben.getByPlaceholder('Reply to Ada...')).toBeHidden();

  // The card takes swipes again a moment after the reply bar has gone.
  await expect.poll(() => photoInFront.evaluate(isInReach)).toBe(true);
  await swipe(ben, 300);
  await expect(cards.getByText('On my way')).toBeHidden();
  await tap(cards.getByRole('button', { name: 'Ada' }));
  await expect(cards).toBeHidden();
  await expect(shutter).toBeInViewport({ ratio: 1 });
  await expect(count).toBeHidden();

  await ben.reload();
  await expect(shutter).toBeInViewport({ ratio: 1 });
  await expect(count).toBeHidden();
});

test('the widget brings no cards beneath a page that stays open, and the back key closes what lies uppermost', async ({
  openPhoneOf,
  backend,
}) => {
  const ada = await openPhoneOf('ada');
  const cards = ada.getByRole('dialog', { name: "You've got new Brivets!" });
  const back = async (page: Locator) => {
    await expect(page).toBeInViewport();
    await ada.keyboard.press('Escape');
    await expect(page).toBeHidden();
  };
  const welcome = ada.getByText('Pick your photos');
  await expect.poll(() => ada.evaluate(() => localStorage.getItem('widget.appData'))).toContain('"user"');
  await press(ada, 'Quorvale');
  await expect(welcome).toBeInViewport();
  await tapWidget(ada);
  await back(welcome);

  // They wait for the network, and she turns to something else.
  await setOnline(ada, false);
  await ada.reload();
  await expect(ada.getByText('History', { exact: true })).toBeInViewport();
  await tapWidget(ada);
  await press(ada, 'Account');
  const moment = { thumbnail_url: `${backend.url}/photo`, caption: 'Late', md5: 'late', recipients: [] };
  await callAs(backend, 'ben', 'postMomentV2', moment);
  await setOnline(ada, true);
  await expect(ada.getByText('Late', { exact: true })).toBeAttached();
  await back(ada.getByText('Widget setup'));

  // None of them counts as seen by now.
  await tapWidget(ada);
  await expect(cards).toBeVisible();
  await openNotification(ada, { type: 'quorvale-post' });
  await back(ada.getByText('1 / 6'));
  await back(cards);
});
