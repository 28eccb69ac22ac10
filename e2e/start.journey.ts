import { expect, test } from './fixtures';

test('a new phone shows the way in', async ({ openPhone }) => {
  const phone = await openPhone();
  await expect(phone.getByText('Create an account')).toBeVisible();
});
