/*
 * Repeats the upgrade request to the other server over plain TCP, then pipes both ways; an error
 * on either side destroys the other.
 */
import type { IncomingMessage } from 'node:http';
import { connect } from 'node:net';
import type { Duplex } from 'node:stream';

/** Connects a web socket to another server, byte for byte. */
export function passOnSocket(server: string, request: IncomingMessage, socket: Duplex, head: Buffer) {
  const { hostname, port } = new URL(server);
  const upstream = connect(Number(port), hostname, () => {
    const headers = Object.entries(request.headers).map(([name, value]) => `${name}: ${value}`);
    upstream.write(`GET ${request.url} HTTP/1.1\r\n${headers.join('\r\n')}\r\n\r\n`);
    // What the client sent right behind its request goes first, before the pipe adds later bytes.
    upstream.write(head);
    upstream.pipe(socket).pipe(upstream);
  });
  upstream.on('error', () => socket.destroy());
  socket.on('error', () => upstream.destroy());
}
