/*
 * Tests the document store with a real journal in a temporary folder, a new one for each test.
 * Opening a second store on the same folder plays the restart: it knows only what the first one
 * left on disk.
 */
import fs, { appendFileSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createDocumentStore } from './store';
import { Timestamp } from './timestamp';

let folder: string;
let log: string;

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'documents-'));
  log = join(folder, 'documents.log');
});
afterEach(() => rmSync(folder, { recursive: true }));

test('a restart finds every write, and a damaged line is set aside alone', () => {
  const before = createDocumentStore({ folder });
  before.set('users/ann', { name: 'Ann', birthday: { month: 12 } });
  before.set('users/bob', { name: 'Bob' });
  before.set('history/ann/entries/m', { date: new Timestamp(5, 1) }, 'brivet');
  // Two damaged lines: the first breaks off inside a string, the second is valid JSON whose data
  // is no object. The unfinished line below makes three.
  appendFileSync(log, '{"path":"users/cut", "data":{"na\n{"path":"users/odd","data":7}\n');
  before.update('users/ann', { name: 'Anna', birthday: undefined });
  before.delete('users/bob');
  // Has no line break at its end, like a write that was cut off. The next write, users/eve, must
  // not be glued to it.
  appendFileSync(log, '{"path":"users/last"');

  const warn = jest.spyOn(console, 'warn').mockImplementation();
  createDocumentStore({ folder }).set('users/eve', {});
  expect(warn).toHaveBeenCalledWith(expect.stringContaining('3 damaged line(s)'));
  expect(readFileSync(join(folder, 'documents.damaged.log'), 'utf8')).toContain('users/cut');

  const after = createDocumentStore({ folder });
  // Still the one warning from before: the first reopening took the damaged lines out of the log,
  // so this one finds none.
  expect(warn).toHaveBeenCalledTimes(1);
  expect(after.list('users')).toEqual([
    { id: 'ann', data: { name: 'Anna' } },
    { id: 'eve', data: {} },
  ]);
  expect(after.get('history/ann/entries/m', 'brivet')).toEqual({ date: new Timestamp(5, 1) });
  expect(after.get('history/ann/entries/m')).toBeUndefined();
  warn.mockRestore();
});

test('a disk that was full for a moment costs only the write that failed', () => {
  const documents = createDocumentStore({ folder });
  // Leaves the first 20 characters of the line on disk before it fails, so the write of users/bob
  // has to cope with a torn line in front of it.
  jest.spyOn(fs, 'appendFileSync').mockImplementationOnce((file, line) => {
    fs.writeFileSync(file, String(line).slice(0, 20), { flag: 'a' });
    throw new Error('ENOSPC');
  });
  expect(() => documents.set('users/ann', {})).toThrow('ENOSPC');
  documents.set('users/bob', {});

  jest.spyOn(console, 'warn').mockImplementation();
  expect(createDocumentStore({ folder }).list('users')).toEqual([{ id: 'bob', data: {} }]);
  jest.restoreAllMocks();
});

test('the log does not grow with every change for ever', () => {
  const before = createDocumentStore({ folder });
  for (let count = 0; count < 1500; count++) before.set('users/ann', { count });
  const after = createDocumentStore({ folder });
  // One line of data, and the empty text after its line break: 1500 writes of one document have
  // shrunk to the last.
  expect(readFileSync(log, 'utf8').split('\n')).toHaveLength(2);
  expect(after.get('users/ann')).toEqual({ count: 1499 });
});

test('whoever changes what others read, or writes to no document, is told', () => {
  const documents = createDocumentStore({ folder });
  const original = { friends: ['bob'] };
  documents.set('users/ann', original);
  // The store keeps its own copy, made through JSON, so this push must not reach it.
  original.friends.push('eve');
  const user = documents.get<{ friends: string[] }>('users/ann');
  expect(() => user?.friends.push('eve')).toThrow(TypeError);
  expect(user).toEqual({ friends: ['bob'] });
  expect(() => documents.set('users', {})).toThrow('"users" is no document path');
  expect(() => documents.update('users/eve', {})).toThrow('There is no document users/eve');
});
