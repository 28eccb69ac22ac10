import type { Page } from '@playwright/test';
import type { SentRecord } from '../src/native/browser/sentRecord';
import { askFriend, expect, press, tap, test } from './fixtures';

/** The events a service was told since the page was loaded, by name. */
async function readEvents(phone: Page, service: SentRecord['service']) {
  const sent = await phone.evaluate(() => window.brivet?.sent as SentRecord[]);
  const events = sent.filter((record) => record.service === service && record.operation === 'logEvent');
  return new Map(events.map(({ args }) => args as [string, Record<string, unknown>]));
}

test('a sign-up is reported to all services, the phone number only as a hash', async ({
  openPhone,
  backend,
}) => {
  const phone = await openPhone();
  await press(phone, 'Create an account');
  await press(phone, 'Use phone instead');
  await phone.getByRole('textbox', { name: 'What’s your number?' }).pressSequentially('2025550177');
  await press(phone, 'Continue');
  const code = phone.getByPlaceholder('6-Digit Code');
  await expect(code).toBeInViewport();
  await code.fill(backend.outbox.list('+12025550177')[0]?.code ?? '');
  await press(phone, 'Continue');
  await phone.getByPlaceholder('First name').fill('Zoë');
  await phone.getByPlaceholder('Last name').fill('Marchand');
  await press(phone, 'Continue');
  await phone.getByPlaceholder('Username').fill('zoe.marchand');
  await expect(phone.getByText('Available!')).toBeVisible();
  await press(phone, 'Continue');
  await askFriend(phone, 'Chloé');
  await press(phone, 'Continue');
  await tap(phone.getByText('A friend', { exact: true }));
  await press(phone, 'Add the widget');
  await press(phone, 'Finish');
  await expect(phone.getByRole('button', { name: 'Take a photo' })).toBeInViewport();

  for (const service of ['googleAnalytics', 'amplitude', 'appsFlyer'] as const) {
    expect((await readEvents(phone, service)).get('completed_sign_up')).toMatchObject({
      phone_sha256: expect.stringMatching(/^[0-9a-f]{64}$/),
      phone_country: 'US',
    });
  }
  const everything = await phone.evaluate(() => JSON.stringify(window.brivet?.sent));
  expect(everything).not.toContain('2025550177');
  expect(everything).not.toContain('Marchand');
});

test('a photo is reported by what it is, not by what it says', async ({ openPhoneOf }) => {
  const phone = await openPhoneOf('ada');
  await press(phone, 'Take a photo');
  await press(phone, 'Add a message');
  await expect(phone.getByPlaceholder('Add a message')).toBeFocused();
  await phone.keyboard.type('Only for you');
  await phone.keyboard.press('Tab');
  await press(phone, 'Send');
  await expect
    .poll(async () => (await readEvents(phone, 'googleAnalytics')).get('sent_image'))
    .toMatchObject({
      destination: 'all',
      contains_caption: true,
      caption_length: 12,
    });
  expect(await phone.evaluate(() => JSON.stringify(window.brivet?.sent))).not.toContain('Only for you');
});
