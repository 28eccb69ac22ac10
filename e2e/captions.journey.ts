import { expect, press, test } from './fixtures';

test('words on a photo stay within four lines, and give way to the caption swiped to', async ({
  openPhoneOf,
}) => {
  const phone = await openPhoneOf('ada');
  await expect(phone.getByText('1 Friend')).toBeVisible();
  await press(phone, 'Take a photo');

  await press(phone, 'Add a message');
  const input = phone.getByPlaceholder('Add a message');
  await expect(input).toBeFocused();
  await phone.keyboard.type('one\ntwo\nthree\nfour');
  await phone.keyboard.press('Enter');
  await expect(input).toHaveValue('one\ntwo\nthree\nfour');
  await phone.keyboard.insertText(' and a good many words more than there is any room for here');
  await expect(input).toHaveValue('one\ntwo\nthree\nfour');
  await phone.keyboard.type(' and ');
  await phone.keyboard.press('Tab');
  // Whoever comes back to it writes on.
  await press(phone, 'one two three four and');
  await expect(input).toBeFocused();
  await phone.keyboard.type(' more');
  await phone.keyboard.press('Tab');
  const caption = phone.getByRole('button', { name: 'one two three four and more' });
  await expect(caption).toBeInViewport();

  // More than half a page, which then turns however slowly the mouse went.
  await phone.mouse.move(380, 300);
  await phone.mouse.down();
  await phone.mouse.move(20, 300, { steps: 8 });
  await phone.mouse.up();
  await expect(phone.getByRole('button', { name: 'Now Playing' })).toBeInViewport({ ratio: 1 });
  await expect(caption).not.toBeInViewport();
});
