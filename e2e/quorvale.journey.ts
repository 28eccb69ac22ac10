/*
 * Follows a weekly post from picking photos to sharing, reactions, comments and deletion, with the
 * phones of Ada and Ben on one backend. Outages are started by the name of a call and ended by the
 * function they return, often with a reload in between, so that whatever still arrives must have
 * been kept on the phone. The backend is read directly to see that nothing is stored twice. Later
 * tests cover a post made on another phone and a week that ends during picking.
 */
import { DateTime } from 'luxon';
import { quorvaleIn } from '../backend/quorvale';
import { addSampleWeek } from '../backend/samples/sampleWeek';
import type { RunningBackend } from '../backend/server';
import { signInOnPage } from '../scripts/signInOnPage';
import { callAs } from '../scripts/test/callAs';
import { getPickingWeek } from '../src/quorvale/store/pickingWeek';
import { expect, openNotification, press, tap, test } from './fixtures';

/**
 * Looks in the week that is open for picking now and reads the backend afresh, so the result
 * changes as comments come in. It is undefined while Ada has no post there.
 */
function findWeekOfAda(backend: RunningBackend) {
  const { isoYear, isoWeek } = getPickingWeek(DateTime.now());
  const posts = quorvaleIn(backend).listVisible('ada', { year: isoYear, week_of_year: isoWeek });
  return posts.find(({ user }) => user === 'ada');
}

test('Ada shares her week, and what Ben says and feels about it reaches her once, though their apps are closed on the way', async ({
  openPhoneOf,
  backend,
}) => {
  const ada = await openPhoneOf('ada');
  await press(ada, 'Quorvale');
  await press(ada, 'Pick your photos');
  // The photo between these two stays unpicked and serves for the closer look below.
  for (const photo of [0, 2]) await tap(ada.getByRole('checkbox').nth(photo));
  // A closer look at one ends with the back key, and the others stay picked.
  await ada.getByRole('checkbox').nth(1).click({ delay: 400 });
  await expect(ada.getByTestId('image-zoom')).toBeVisible();
  await ada.keyboard.press('Escape');
  await expect(ada.getByTestId('image-zoom')).toHaveCount(0);
  // What comes up in its place takes no hasty second tap: her week is to be seen before it is shared.
  await ada.getByRole('button', { name: 'Continue' }).dblclick({ delay: 60 });
  backend.outages.start('postQuorvale', { refusal: { status: 403, errors: ['No.'] } });
  await press(ada, 'Share Quorvale');
  await expect(ada.getByRole('alertdialog', { name: 'Upload Failed' })).toBeVisible();
  await press(ada, 'OK');
  const mendPosts = backend.outages.start('postQuorvale', { fails: true });
  await press(ada, 'Share Quorvale');
  await expect(ada.getByText('Sharing Quorvale with one friend...')).toBeVisible();
  // The app closes while sharing is still under way. The button to share is offered again
  // afterwards without photos being picked anew, so the choice has outlived the restart.
  await ada.reload();
  mendPosts();
  await press(ada, 'Quorvale');
  await press(ada, 'Share Quorvale');
  // Behind it wait the friends' weeks.
  await expect(ada.getByText('1 / 6')).toBeVisible();

  const ben = await openPhoneOf('ben');
  const openWeek = async () => {
    await press(ben, 'Account');
    await tap(ben.getByText('A friend shared!'));
    await expect(ben.getByText('1 / 2')).toBeVisible();
  };
  await openWeek();
  // Ended only after Ben's reload, and he doesn't press 😍 again. The one that Ada sees must
  // therefore have been kept and sent later.
  const mendReactions = backend.outages.start('postQuorvaleReaction', { fails: true });
  await press(ben, 'Reactions');
  await press(ben, '😍');

  const field = ben.getByPlaceholder('Add a comment...');
  backend.outages.start('postQuorvaleComment', { fails: true });
  await press(ben, '0 Comments');
  await field.click();
  await ben.keyboard.type('What a view');
  await press(ben, 'Send');
  // The field empties at once, before the server has answered; after the reload the unsent text
  // has to be back in it.
  await expect(field).toHaveValue('');
  await ben.reload();
  mendReactions();

  // The server saves what he wrote only after the connection broke.
  const mend = backend.outages.start('postQuorvaleComment', { finishesLateMs: 2000 });
  const countComments = () => findWeekOfAda(backend)?.comments.length;
  await openWeek();
  await press(ben, '0 Comments');
  await expect(field).toHaveValue('What a view');
  await press(ben, 'Send');
  await expect.poll(countComments).toBe(1);
  mend();
  await expect(ben.getByRole('button', { name: '♥' })).toBeVisible();
  // Counted again now that the phone has shown the comment, because a repeated attempt could have
  // stored it a second time.
  expect(countComments()).toBe(1);

  await press(ada, 'Your Quorvale');
  await expect(ada.getByText('😍')).toHaveCount(1);
  await press(ada, '1 Comment');
  await expect(ada.getByText('What a view')).toHaveCount(1);

  // Nobody is told to look at their connection when it is the post that has gone.
  await callAs(backend, 'ada', 'deleteQuorvalePost', { post_uid: findWeekOfAda(backend)?.uid });
  await press(ben, '♥');
  await expect(ben.getByText('This comment is gone.')).toBeVisible();
});

test('whoever has shared on another phone is not asked again, and their own page is open only while there is a post', async ({
  openPhone,
  backend,
}) => {
  addSampleWeek(backend, 'ada');
  const ada = await openPhone();
  // The function given to a Promise runs at once, so answer already releases the request when the
  // route below first waits for it.
  let answer = () => {};
  const isAnswered = new Promise<void>((resolve) => {
    answer = resolve;
  });
  // Set up before signing in, so that the very first question about posts is held back and the
  // phone can't know yet of the shared week.
  await ada.route('**/getQuorvalePosts', (route) => isAnswered.then(() => route.continue()));
  await signInOnPage(ada, backend, 'ada');
  await press(ada, 'Quorvale');
  await expect(ada.getByText('Pick your photos')).toBeVisible();
  answer();
  await press(ada, 'Your Quorvale');
  const heading = ada.getByText("Ada's Quorvale");
  await expect(heading).toBeVisible();
  // Kept before the deletion, since afterwards the post can no longer be found to ask for its uid.
  const post_uid = findWeekOfAda(backend)?.uid;
  await callAs(backend, 'ada', 'deleteQuorvalePost', { post_uid });
  const comment = { type: 'quorvale-comment', post_uid, post_item_uid: 'photo', comment_uid: 'new' };
  await openNotification(ada, comment);
  await expect(heading).toBeHidden();

  // The phone's last answer is from before this post.
  addSampleWeek(backend, 'ada');
  await openNotification(ada, comment);
  await expect(ada.getByText('Ada', { exact: true })).toBeVisible();
  await expect(heading).toBeVisible();
});

test('a week that turns before it is shared gives way to the new one', async ({ openPhoneOf }) => {
  const ada = await openPhoneOf('ada');
  await press(ada, 'Quorvale');
  await press(ada, 'Pick your photos');
  for (const photo of [0, 2]) await tap(ada.getByRole('checkbox').nth(photo));
  await press(ada, 'Continue');
  await expect(ada.getByRole('button', { name: 'Share Quorvale' })).toBeVisible();
  // From Wednesday 14 May this goes to 21 May and then to that week's Sunday, 25 May, five seconds
  // past midnight. Going a week ahead first makes sure the date is in the future, even on a
  // Sunday.
  const sunday = DateTime.now().plus({ weeks: 1 }).set({ weekday: 7 }).startOf('day').plus({ seconds: 5 });
  // Only what the page reads from Date.now jumps ahead; the backend keeps its time. The real
  // function is held in now, or the new one would call itself without end.
  await ada.evaluate((ahead) => {
    const { now } = Date;
    Date.now = () => now() + ahead;
  }, sunday.diffNow().toMillis());
  await press(ada, 'Share Quorvale');
  await expect(ada.getByText('Share your favorite photos from this week')).toBeVisible();
  await expect(ada.getByRole('checkbox', { checked: true })).toHaveCount(0);
});
