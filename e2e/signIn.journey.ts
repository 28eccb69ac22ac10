/*
 * Takes people through signing up, signing in and resetting a password, with trouble at the points
 * where phone and backend can disagree. Answers are lost after the server has done its work, the
 * page is reloaded between steps, and a request is held back until somebody else is signed in. The
 * tests then go on as a person would, and the next screen shows whether the app has found its way.
 * Codes and links are taken from the backend's outbox, where a real person would look at their
 * messages.
 */
import type { Route } from '@playwright/test';
import { READY_PASSWORD } from '../backend/readyPeople';
import { callAs } from '../scripts/test/callAs';
import { askFriend, expect, press, scrollAndPress, tap, test } from './fixtures';

test('somebody new signs up by e-mail, though answers get lost and the app is closed on the way', async ({
  openPhone,
  backend,
}) => {
  const phone = await openPhone();
  // The server does what it is asked, but the phone never hears of it. The returned function ends
  // the outage.
  const loseAnswerOf = (name: string) => backend.outages.start(name, { losesAnswer: true });
  await press(phone, 'Create an account');
  await phone.getByPlaceholder('Email address').fill('zoe@example.com');
  await press(phone, 'Continue');
  await phone.getByPlaceholder('Password').fill('long enough');
  // Nor can the phone learn what became of it.
  const mends = ['createAccountWithEmailPasswordV2', 'validateEmailAddress'].map(loseAnswerOf);
  await press(phone, 'Continue');
  await expect(phone.getByText("Couldn't create your account")).toBeVisible({ timeout: 10_000 });
  for (const mend of mends) mend();
  await press(phone, 'OK');
  await press(phone, 'Go back');
  await press(phone, 'Continue');
  // The account exists by now, so the same steps lead to signing in. A different password is
  // refused, which shows that the first attempt did create the account with its own password.
  await phone.getByPlaceholder('Password').fill('something else');
  await press(phone, 'Continue');
  await expect(phone.getByText("Couldn't sign in to your account")).toBeVisible();
  await press(phone, 'OK');
  await phone.getByPlaceholder('Password').fill('long enough');
  await press(phone, 'Continue');

  await phone.getByPlaceholder('First name').fill('Zoë');
  await phone.getByPlaceholder('Last name').fill('Marchand');
  await press(phone, 'Continue');
  await phone.getByPlaceholder('Username').fill('Zoe.Marchand');
  await expect(phone.getByText('Available!')).toBeVisible();
  // Never ended in this test: the app has to get on to the next step although no answer to this
  // call arrives.
  loseAnswerOf('setUsernameV2');
  await press(phone, 'Continue');
  await expect(phone.getByText('Add your friends')).toBeInViewport();

  await phone.reload();
  const goOn = phone.getByRole('button', { name: 'Continue', exact: true });
  await askFriend(phone, 'Luca');
  await expect(phone.getByText('Invite Luca Bianchi with a text message')).toBeVisible();
  // Inviting has only been offered so far; the way on opens once the messages have been opened,
  // and stays open over the reload.
  await expect(goOn).toBeDisabled();
  await press(phone, 'Open Messages');
  await expect(phone.getByText('Message to +393255550100')).toBeVisible();
  // A phone with little memory closes the app behind the messages.
  await phone.reload();
  await tap(goOn);
  await tap(phone.getByRole('radio', { name: 'A friend' }));
  // Two quick clicks must ask the phone only once to place the widget, which the list of its
  // actions shows below.
  await phone.getByRole('button', { name: 'Add the widget' }).dblclick();
  await expect(phone.getByText('Your Brivet is set up')).toBeInViewport();
  const actions = await phone.evaluate(() => window.brivet?.phoneActions as { action: string }[]);
  expect(actions.filter(({ action }) => action === 'tryPinWidget')).toHaveLength(1);
  await press(phone, 'Finish');
  await expect(phone.getByText('History')).toBeVisible();
});

test('somebody new signs up by phone, is asked for their name again after a restart, and adds an e-mail address', async ({
  openPhone,
  backend,
}) => {
  const phone = await openPhone();
  await press(phone, 'Create an account');
  await press(phone, 'Use phone instead');
  const number = phone.getByRole('textbox', { name: 'What’s your number?' });
  await expect(number).toHaveValue(/^\+1/);
  // Typed key by key after the +1 that already stands in the field; fill would replace the prefix.
  await number.pressSequentially('2025550177');
  await press(phone, 'Continue');

  const code = phone.getByPlaceholder('6-Digit Code');
  await code.fill('wrong!');
  await press(phone, 'Continue');
  await expect(phone.getByText("Couldn't verify number")).toBeVisible();
  await press(phone, 'OK');
  const mend = backend.outages.start('checkVerificationCode', { losesAnswer: true });
  await code.fill(backend.outbox.list('+12025550177')[0]?.code ?? '');
  await press(phone, 'Continue');
  await expect(phone.getByText('Make sure your phone is connected')).toBeVisible();
  mend();
  await press(phone, 'OK');
  await press(phone, 'Go back');
  await press(phone, 'Continue');
  // The earlier code must not be left standing when the step is entered again.
  await expect(code).toHaveValue('');
  await code.fill(backend.outbox.list('+12025550177')[0]?.code ?? '');
  await press(phone, 'Continue');
  await expect(phone.getByText("What's your name?")).toBeInViewport();

  await phone.reload();
  await expect(phone.getByText("What's your name?")).toBeInViewport();

  // She gives it on another phone.
  const uid = backend.accounts.uidOfPhone('+12025550177') ?? '';
  await callAs(backend, uid, 'finalizeTemporaryUser', { first_name: 'Noor', last_name: 'Aziz' });
  await phone.reload();
  // This button is within reach only if the app has learnt of the name and no longer asks for it.
  await press(phone, 'Account');
  await scrollAndPress(phone, 'Add email address');
  await phone.getByPlaceholder('Email address').fill('noor@example.com');
  await press(phone, 'Continue');
  await phone.getByPlaceholder('Password').fill('long enough');
  await press(phone, 'Save');
  await expect(phone.getByRole('button', { name: 'Change email address: noor@example.com' })).toBeVisible();
});

test('whoever goes back while an account is being made signs in to their own, and stays there', async ({
  openPhone,
  backend,
}) => {
  const phone = await openPhone();
  let hanging: Route | undefined;
  // Neither continued nor answered here, so the request hangs until the test lets it go.
  await phone.route('**/createAccountWithEmailPasswordV2', (call) => {
    hanging = call;
  });
  await press(phone, 'Create an account');
  // The misspelt address differs from Ada's own, so an account can really be made for it.
  await phone.getByPlaceholder('Email address').fill('ada@exmaple.com');
  await press(phone, 'Continue');
  await phone.getByPlaceholder('Password').fill('long enough');
  await press(phone, 'Continue');
  await press(phone, 'Go back');
  await press(phone, 'Go back');

  await press(phone, 'Sign in');
  await phone.getByPlaceholder('Email address').fill('ada@example.com');
  await press(phone, 'Continue');
  await phone.getByPlaceholder('Password').fill(READY_PASSWORD);
  await press(phone, 'Continue');
  await expect(phone.getByText('History')).toBeVisible();
  // Waiting begins before the request is released, or its answer could slip by.
  const answer = phone.waitForResponse('**/createAccountWithEmailPasswordV2');
  await hanging?.continue();
  await answer;
  await press(phone, 'Account');
  // The late answer belongs to the other account and must not replace the one she has signed in
  // to.
  await expect(phone.getByRole('button', { name: 'Change email address: ada@example.com' })).toBeVisible();
  // Proves that the held request did succeed in the end; had it failed, the check above would say
  // nothing.
  expect(backend.accounts.uidOfEmail('ada@exmaple.com')).toBeTruthy();
});

test('a friend who forgot the password chooses a new one and signs in', async ({ openPhone, backend }) => {
  const phone = await openPhone();
  await press(phone, 'Sign in');
  await phone.getByPlaceholder('Email address').fill('ada@example.com');
  await press(phone, 'Continue');
  await phone.getByPlaceholder('Password').fill('not this one');
  await press(phone, 'Continue');
  await expect(phone.getByText("Couldn't sign in to your account")).toBeVisible();
  await press(phone, 'OK');
  await press(phone, 'Forgot password');
  await expect(phone.getByText('Password reset email sent!')).toBeVisible();

  // Opened beside the phone's page, which stays at the password step and is used again below.
  const page = await phone.context().newPage();
  await page.goto(backend.outbox.list('ada@example.com')[0]?.link ?? '');
  // Nine characters, just over the eight that the field asks for.
  await page.getByPlaceholder('At least 8 characters').fill('a new one');
  await tap(page.getByRole('button', { name: 'Save' }));
  await expect(page.getByText('Your password is changed')).toBeVisible();
  await page.close();
  await phone.getByPlaceholder('Password').fill('a new one');
  await phone.keyboard.press('Enter');
  await expect(phone.getByText('History')).toBeVisible();
});
