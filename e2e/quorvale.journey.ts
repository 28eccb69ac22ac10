import { DateTime } from 'luxon';
import { quorvaleIn } from '../backend/quorvale';
import { getPickingWeek } from '../src/quorvale/store/pickingWeek';
import { expect, press, tap, test } from './fixtures';

test('Ada shares her week, and what Ben says and feels about it reaches her once', async ({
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
  await press(ada, 'Continue');
  await press(ada, 'Share Quorvale');
  // Behind it wait the friends' weeks.
  await expect(ada.getByText('1 / 6')).toBeVisible();

  const ben = await openPhoneOf('ben');
  await press(ben, 'Account');
  await tap(ben.getByText('A friend shared!'));
  await expect(ben.getByText('1 / 2')).toBeVisible();
  await press(ben, 'Reactions');
  await press(ben, '😍');

  // The server saves what he writes, but his phone doesn't hear of it.
  const mend = backend.outages.start('postQuorvaleComment', { losesAnswer: true });
  const { isoYear, isoWeek } = getPickingWeek(DateTime.now());
  const countComments = () =>
    quorvaleIn(backend)
      .listVisible('ada', { year: isoYear, week_of_year: isoWeek })
      .find(({ user }) => user === 'ada')?.comments.length;
  await press(ben, '0 Comments');
  await ben.getByPlaceholder('Add a comment...').click();
  await ben.keyboard.type('What a view');
  await press(ben, 'Send');
  await expect.poll(countComments).toBe(1);
  mend();
  await expect(ben.getByRole('button', { name: '♥' })).toBeVisible();
  expect(countComments()).toBe(1);

  await press(ada, 'Your Quorvale');
  await expect(ada.getByText('😍')).toHaveCount(1);
  await press(ada, '1 Comments');
  await expect(ada.getByText('What a view')).toHaveCount(1);
});
