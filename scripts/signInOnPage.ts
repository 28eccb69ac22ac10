import type { Page } from '@playwright/test';
import { READY_PASSWORD } from '../backend/readyPeople';
import type { RunningBackend } from '../backend/server';

export type ReadyUid = 'ada' | 'ben' | 'chloe' | 'dan';

/** Opens the app anew on a page that shows it, with one of the ready people signed in. */
export async function signInOnPage(page: Page, { url }: RunningBackend, uid: ReadyUid) {
  const answer = await page.request.post(`${url}/auth/signInWithPassword`, {
    data: { email: `${uid}@example.com`, password: READY_PASSWORD },
  });
  await page.evaluate((session) => localStorage.setItem('brivet.session', session), await answer.text());
  await page.reload();
}
