/*
 * Checks that the app gets as far as showing its name, and that the test environment has a working
 * fetch, local server and IndexedDB.
 */
import { render, screen } from '@testing-library/react';
import { Root } from './Root';

test('starts', async () => {
  render(<Root />);
  expect(await screen.findAllByText(/Brivet/)).toBeTruthy();
});
test('indexeddb & fetch & fastify', async () => {
  const fastify = require('fastify');
  const app = fastify();
  app.get('/', async () => ({ a: 1 }));
  // Port 0 lets the system pick a free port, and the returned address contains it.
  const url = await app.listen({ port: 0, host: '127.0.0.1' });
  const r = await fetch(url);
  expect(await r.json()).toEqual({ a: 1 });
  await app.close();
  expect(indexedDB).toBeTruthy();
});
