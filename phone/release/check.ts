import '../settings';
import { join } from 'node:path';
import { READY_PASSWORD } from '../../backend/readyPeople';
import { buildWhenChanged } from '../../scripts/buildWhenChanged';
import { createEngine } from './engine';

const BUILD = join(__dirname, '../../dist/release');
/** What a build without the app's own modules says of them. */
const EXPECTED = /native module unavailable/;

function fail(error: unknown) {
  const text = String((error as Error)?.stack ?? error);
  if (EXPECTED.test(text)) return;
  console.error(text);
  // Those that follow from the first one are told, too.
  if (!process.exitCode) setTimeout(process.exit, 1000);
  process.exitCode = 1;
}

async function check() {
  const { load, startApp } = createEngine(fail);
  load('nativeSide.js');
  const { startFirebase } = load<typeof import('../firebase')>('../firebase.ts');
  const { drawPictures, find, press, type, until, wait } = load<typeof import('./hands')>('hands.ts');
  const firebase = await startFirebase();

  startApp(join(BUILD, 'main.js'));
  await press('Sign in');
  await type('Email address', 'ada@example.com');
  await press('Continue');
  await type('Password', READY_PASSWORD);
  await press('Continue');

  const history = () => firebase.documents.list('history/ben/entries', 'brivet').length;
  const before = history();
  await press('Take a photo');
  await drawPictures('VisionCamera');
  await press('Send');
  await until(() => history() > before, 'the photo to Ben');

  await press('Account');
  await find('brivet.example/ada');
  // An error may take a moment.
  await wait(500);
}

buildWhenChanged('build:release', BUILD);
for (const event of ['uncaughtException', 'unhandledRejection']) process.on(event, fail);
check()
  .then(
    () =>
      process.exitCode || console.log('The release starts, signs in, sends a photo and opens the account.'),
  )
  .catch(fail)
  .finally(process.exit);
