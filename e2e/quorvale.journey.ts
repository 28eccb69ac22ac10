import { DateTime } from 'luxon';
import { quorvaleIn } from '../backend/quorvale';
import { callAs } from '../scripts/test/callAs';
import { getPickingWeek } from '../src/quorvale/store/pickingWeek';
import { expect, press, tap, test } from './fixtures';

test('Ada shares her week, and what Ben says and feels about it reaches her once, though their apps are closed on the way', async ({
  openPhoneOf,
  backend,
}) => {
  const ada = await openPhoneOf('ada');
  await press(ada, 'Quorvale');
  await press(ada, 'Pick your photos');
  for (const photo of [0, 2]) await tap(ada.getByRole('checkbox').nth(photo));
  // A closer look at one ends with the back key, and the others stay picked.
  await ada.getByRole('checkbox').nth(1).click({ delay: 400 });
  await expect(ada.getByTestId('image-zoom')).toBeVisible();
  await ada.keyboard.press('Escape');
  await expect(ada.getByTestId('image-zoom')).toHaveCount(0);
  // What comes up in its place takes no hasty second tap: her week is to be seen before it is shared.
  await ada.getByRole('button', { name: 'Continue' }).dblclick({ delay: 60 });
  const mendPosts = backend.outages.start('postQuorvale', { fails: true });
  await press(ada, 'Share Quorvale');
  await expect(ada.getByText('Sharing Quorvale with one friend...')).toBeVisible();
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
  const mendReactions = backend.outages.start('postQuorvaleReaction', { fails: true });
  await press(ben, 'Reactions');
  await press(ben, '😍');

  const field = ben.getByPlaceholder('Add a comment...');
  backend.outages.start('postQuorvaleComment', { fails: true });
  await press(ben, '0 Comments');
  await field.click();
  await ben.keyboard.type('What a view');
  await press(ben, 'Send');
  await expect(field).toHaveValue('');
  await ben.reload();
  mendReactions();

  // The server saves what he wrote, but his phone doesn't hear of it.
  const mend = backend.outages.start('postQuorvaleComment', { losesAnswer: true });
  const { isoYear, isoWeek } = getPickingWeek(DateTime.now());
  const countComments = () =>
    quorvaleIn(backend)
      .listVisible('ada', { year: isoYear, week_of_year: isoWeek })
      .find(({ user }) => user === 'ada')?.comments.length;
  await openWeek();
  await press(ben, '0 Comments');
  await expect(field).toHaveValue('What a view');
  await press(ben, 'Send');
  await expect.poll(countComments).toBe(1);
  mend();
  await expect(ben.getByRole('button', { name: '♥' })).toBeVisible();
  expect(countComments()).toBe(1);

  await press(ada, 'Your Quorvale');
  await expect(ada.getByText('😍')).toHaveCount(1);
  await press(ada, '1 Comments');
  await expect(ada.getByText('What a view')).toHaveCount(1);

  // Nobody is told to look at their connection when it is the post that has gone.
  const [post] = quorvaleIn(backend)
    .listVisible('ada', { year: isoYear, week_of_year: isoWeek })
    .filter(({ user }) => user === 'ada');
  await callAs(backend, 'ada', 'deleteQuorvalePost', { post_uid: post?.uid });
  await press(ben, '♥');
  await expect(ben.getByText('This comment is gone.')).toBeVisible();
});
