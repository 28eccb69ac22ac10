import type { Page } from '@playwright/test';
import { READY_PASSWORD } from '../backend/readyPeople';
import { expect, test } from './fixtures';

const press = (phone: Page, name: string) => phone.getByRole('button', { name, exact: true }).click();

test('somebody new signs up by e-mail, and resumes with their friends after a restart', async ({
  openPhone,
}) => {
  const phone = await openPhone();
  await press(phone, 'Create an account');
  await phone.getByPlaceholder('Email address').fill('zoe@example.com');
  await press(phone, 'Continue');
  await phone.getByPlaceholder('Password').fill('long enough');
  await press(phone, 'Continue');
  await phone.getByPlaceholder('First name').fill('Zoë');
  await phone.getByPlaceholder('Last name').fill('Marchand');
  await press(phone, 'Continue');
  await phone.getByPlaceholder('Username').fill('Zoe.Marchand');
  await expect(phone.getByText('Available!')).toBeVisible();
  await press(phone, 'Continue');
  await expect(phone.getByText('Add your friends')).toBeInViewport();

  await phone.reload();
  await expect(phone.getByText('Add your friends')).toBeInViewport();
});

test('somebody new signs up by phone, and is asked for their name again after a restart', async ({
  openPhone,
  backend,
}) => {
  const phone = await openPhone();
  await press(phone, 'Create an account');
  await press(phone, 'Use phone instead');
  const number = phone.getByRole('textbox', { name: 'What’s your number?' });
  await expect(number).toHaveValue(/^\+1/);
  await number.pressSequentially('2025550177');
  await press(phone, 'Continue');

  const code = phone.getByPlaceholder('6-Digit Code');
  await code.fill('wrong!');
  await press(phone, 'Continue');
  await expect(phone.getByText("Couldn't verify number")).toBeVisible();
  await press(phone, 'OK');
  const outbox = await phone.request.get(`${backend.url}/outbox`, {
    headers: { accept: 'application/json' },
  });
  await code.fill((await outbox.json())[0].code);
  await press(phone, 'Continue');
  await expect(phone.getByText("What's your name?")).toBeInViewport();

  await phone.reload();
  await expect(phone.getByText("What's your name?")).toBeInViewport();
});

test('a friend signs in by password, after a wrong one', async ({ openPhone }) => {
  const phone = await openPhone();
  await press(phone, 'Sign in');
  await phone.getByPlaceholder('Email address').fill('ada@example.com');
  await press(phone, 'Continue');
  await phone.getByPlaceholder('Password').fill('not this one');
  await press(phone, 'Continue');
  await expect(phone.getByText("Couldn't sign in to your account")).toBeVisible();
  await press(phone, 'OK');
  await phone.getByPlaceholder('Password').fill(READY_PASSWORD);
  await press(phone, 'Continue');
  await expect(phone.getByText('History')).toBeVisible();
});
