import { defineConfig } from '@playwright/test';

export default defineConfig({
  testDir: 'e2e',
  testMatch: '*.journey.ts',
  globalSetup: './e2e/build.ts',
  fullyParallel: true,
  workers: 4,
  // A computer that is busy with other things takes its time, and what hangs fails all the same.
  timeout: 120_000,
  // Only `.ci/run` asks for any. The report then names what passed at the second try as "flaky".
  retries: Number(process.env.JOURNEY_RETRIES ?? 0),
  expect: { timeout: 20_000 },
  reporter: 'list',
  use: { screenshot: 'only-on-failure', trace: 'on-first-retry' },
});
