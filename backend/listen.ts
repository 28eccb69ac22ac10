import { once } from 'node:events';
import { createServer, type Server } from 'node:http';
import { connect } from 'node:net';

/** Opens a port that only this computer can reach; 0 takes any free one. `serve` comes before the first request. */
export async function listen(port: number, serve: (server: Server) => void): Promise<Server> {
  const server = createServer();
  serve(server);
  try {
    if (port && (await answersAtIPv6(port))) throw portInUse(port);
    server.listen(port, '127.0.0.1');
    await once(server, 'listening');
    return server;
  } catch (error) {
    throw (error as NodeJS.ErrnoException).code === 'EADDRINUSE' ? portInUse(port) : error;
  }
}

/** Browsers ask for `localhost` there first, so another program would answer in our place. */
async function answersAtIPv6(port: number) {
  const probe = connect(port, '::1');
  const answers = await once(probe, 'connect').then(
    () => true,
    () => false,
  );
  probe.destroy();
  return answers;
}

const portInUse = (port: number) =>
  new Error(
    `Port ${port} is in use. Stop the program that uses it, or take others: PORT=${port + 100} npm start`,
  );
