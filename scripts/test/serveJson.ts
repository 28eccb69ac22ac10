import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';

type Answer = (path: string, body: unknown) => unknown;

/** Answers every request with JSON for as long as the test file runs; gives its address. */
export async function serveJson(answer: Answer): Promise<string> {
  const server = createServer(async (request, response) => {
    const text = Buffer.concat(await request.toArray()).toString();
    response.writeHead(200, { 'content-type': 'application/json', connection: 'close' });
    response.end(JSON.stringify(answer(request.url ?? '', text && JSON.parse(text))));
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  server.unref();
  return `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
}
