import type { RunningBackend } from '../../backend/server';

/** Calls a server function as somebody whose phone is elsewhere, and gives the body of the answer. */
export async function callAs<Body = { status: number }>(
  { url, sessions }: RunningBackend,
  uid: string,
  name: string,
  payload: object,
): Promise<Body> {
  const response = await fetch(`${url}/functions/${name}`, {
    method: 'POST',
    headers: {
      'content-type': 'application/json',
      authorization: `Bearer ${sessions.createToken('session', uid)}`,
    },
    body: JSON.stringify({ data: payload }),
  });
  return (await response.json()).result;
}
