/** Opens a socket. Browsers send no headers of ours with it, so the address carries them. */
export function createWebSocket(address: string, headers: Record<string, string>): WebSocket {
  const url = new URL(address.replace(/^http/, 'ws'));
  for (const [name, value] of Object.entries(headers)) url.searchParams.set(name, value);
  return new WebSocket(url);
}
