type WithHeaders = new (address: string, protocols: null, options: { headers: object }) => WebSocket;

/** Opens a socket whose first request carries these headers. */
export const createWebSocket = (address: string, headers: Record<string, string>): WebSocket =>
  new (WebSocket as unknown as WithHeaders)(address, null, { headers });
