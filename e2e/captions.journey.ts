import { READY_PASSWORD } from '../backend/readyPeople';
import { expect, test } from './fixtures';

test('words on a photo stay within four lines, and give way to the caption swiped to', async ({
  openPhone,
}) => {
  const phone = await openPhone();
  const press = (name: string) => phone.getByRole('button', { name, exact: true }).click();
  await press('Sign in');
  await phone.getByPlaceholder('Email address').fill('ada@example.com');
  await press('Continue');
  await phone.getByPlaceholder('Password').fill(READY_PASSWORD);
  await press('Continue');
  await expect(phone.getByText('1 Friend')).toBeVisible();
  await press('Take a photo');

  await press('Add a message');
  const input = phone.getByPlaceholder('Add a message');
  await expect(input).toBeFocused();
  await phone.keyboard.type('one\ntwo\nthree\nfour');
  await phone.keyboard.press('Enter');
  await expect(input).toHaveValue('one\ntwo\nthree\nfour');
  await phone.keyboard.insertText(' and a good many words more than there is any room for here');
  await expect(input).toHaveValue('one\ntwo\nthree\nfour');
  await phone.keyboard.type(' more ');
  await phone.keyboard.press('Tab');
  const caption = phone.getByRole('button', { name: 'one two three four more' });
  await expect(caption).toBeInViewport();

  await caption.hover();
  await phone.mouse.down();
  await phone.mouse.move(20, 400, { steps: 8 });
  await phone.mouse.up();
  await expect(phone.getByText(/^\d\d:\d\d/)).toBeInViewport({ ratio: 1 });
  await expect(caption).not.toBeInViewport();
});
