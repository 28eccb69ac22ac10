import { existsSync } from 'node:fs';
import { chromium } from '@playwright/test';

/** An installed browser, or the one that comes with the packages where none is (Linux only). */
export async function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  if (existsSync(chromium.executablePath())) return undefined;
  const { default: packed } = await import('@sparticuz/chromium');
  return packed.executablePath();
}

/** A browser whose camera and microphone give a test picture, without asking. */
export const launchChromium = async () =>
  chromium.launch({
    executablePath: await findChromium(),
    args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'],
  });
