import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { startBackend } from '../../backend/server';
import { setBackendUrl } from '../../src/native/browser/backend';

/**
 * Starts a backend of its own for the tests of a file or a `describe`, with the two ready people, and lets
 * the app's browser side talk to it. It ends after the last test.
 *
 *     const backend = startTestBackend();
 *
 *     test('…', async () => {
 *       await signInWithEmailAndPassword('ada@example.com', READY_PASSWORD);
 *       backend().documents.get('users/ada');
 *     });
 */
export function startTestBackend() {
  const folder = mkdtempSync(join(tmpdir(), 'brivet-'));
  let backend: Awaited<ReturnType<typeof startBackend>>;

  beforeAll(async () => {
    backend = await startBackend({ port: 0, folder });
    setBackendUrl(backend.url);
  });

  afterAll(async () => {
    await backend.close();
    rmSync(folder, { recursive: true });
  });

  return () => backend;
}
