/**
 * The server's functions for one person. Once `signal` tells that they have left, no call goes out and none comes
 * back, whichever queue or retry it belongs to: it would be made in the name of whoever signs in next.
 *
 *     const server = callUntil(signal, groupsServer);
 */
export function callUntil<Server extends object>(signal: AbortSignal, server: Server): Server {
  const guard =
    (call: (payload: unknown) => Promise<unknown>) =>
    (payload: unknown): Promise<unknown> =>
      new Promise((resolve, reject) => {
        if (signal.aborted) return;
        call(payload).then(
          (reply) => signal.aborted || resolve(reply),
          (error) => signal.aborted || reject(error),
        );
      });
  return Object.fromEntries(Object.entries(server).map(([name, call]) => [name, guard(call)])) as Server;
}
