/*
 * Runs the shared SQLite database from opening to deletion, with a file store beneath it. One test
 * sets a failing transaction against other callers, the other follows a row through a restart.
 * Both use the same name, so the file is deleted after each test.
 */
import { readFile } from './browser/fileStore';
import { deleteDatabase, openDatabase } from './database';

const open = async () => {
  const database = await openDatabase('test.db');
  await database.run('CREATE TABLE IF NOT EXISTS notes (text TEXT)');
  const add = (text: string) => database.run('INSERT INTO notes VALUES (?)', [text]);
  const list = async () =>
    (await database.all<{ text: string }>('SELECT * FROM notes')).map(({ text }) => text);
  return { ...database, add, list };
};

afterEach(() => deleteDatabase('test.db'));

test('A transaction is done whole or not at all, and nobody comes in between', async () => {
  const { transaction, add, list } = await open();
  const failed = transaction(async ({ run }) => {
    await run('INSERT INTO notes VALUES (?)', ['half']);
    throw new Error('Stopped');
  });
  // All three are queued at once: 'half' is inserted and rolled back, then 'whole' is added, and
  // only then does the list read, so it sees one row.
  const [outcome, , seen] = await Promise.allSettled([failed, add('whole'), list()]);
  expect(outcome.status).toBe('rejected');
  expect(seen).toMatchObject({ value: ['whole'] });
});

test('The next start finds what was written, and a deleted database has gone for all who had it open', async () => {
  const { add, list, close } = await open();
  await add('kept');
  // Saving comes after a pause, so the file must be there before the database is closed.
  while (!(await readFile('databases/test.db'))) await new Promise((resolve) => setTimeout(resolve, 20));
  await close();
  // A new module has no open databases and must read the file again.
  jest.resetModules();
  const restarted = require('./database') as typeof import('./database');
  const next = await restarted.openDatabase('test.db');
  expect(await next.all('SELECT text FROM notes')).toEqual([{ text: 'kept' }]);

  await restarted.deleteDatabase('test.db');
  await expect(next.all('SELECT text FROM notes')).rejects.toThrow('closed');
  await expect(list()).rejects.toThrow('closed');
  const fresh = await restarted.openDatabase('test.db');
  // The name works again after deletion, but the table has gone with the old file.
  await expect(fresh.all('SELECT text FROM notes')).rejects.toThrow('no such table');
  await restarted.deleteDatabase('test.db');
});
