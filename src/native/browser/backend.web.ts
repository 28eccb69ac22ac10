import { isConnected } from '../network';

/** Where the local backend is: it serves each simulated phone, so at the page's own origin. */
let address = window.location.origin;

export const backendUrl = () => address;

/** For tests, whose page comes from nowhere. */
export function setBackendUrl(url: string) {
  address = url;
}

/** What the backend refused, with the code that the hosted service would give. */
export class BackendError extends Error {
  constructor(
    readonly code: string,
    message: string,
    readonly status: number,
  ) {
    super(message);
  }
}

type Options = {
  method?: 'GET' | 'POST' | 'PUT' | 'DELETE';
  /** A blob goes as it is, anything else as JSON. */
  body?: object;
  token?: string;
  headers?: Record<string, string>;
  patienceMs?: number;
};

/**
 * Gives the JSON answer to a request. A refusal is a `BackendError`, no answer a `TypeError`
 * or a time-out.
 */
export async function callBackend<T>(
  path: string,
  { method = 'POST', body, token, headers, patienceMs = 30_000 }: Options = {},
): Promise<T> {
  if (!(await isConnected())) throw new TypeError('This phone has no network.');
  const isJson = body && !(body instanceof Blob);
  const response = await fetch(new URL(path, address), {
    method,
    signal: AbortSignal.timeout(patienceMs),
    headers: {
      ...(isJson && { 'content-type': 'application/json' }),
      ...(token && { authorization: `Bearer ${token}` }),
      ...headers,
    },
    body: body instanceof Blob ? body : body && JSON.stringify(body),
  });
  // Fails where the connection breaks or the page is left half-way: half an answer is none.
  const answer = parseAnswer(await response.text());
  if (response.ok) return answer;
  const { status = 'unavailable', message = `${path} answered with status ${response.status}.` } =
    answer.error ?? {};
  throw new BackendError(toCode(status), message, response.status);
}

function parseAnswer(text: string) {
  try {
    return JSON.parse(text);
  } catch {
    return {};
  }
}

// Server functions refuse with names like "PERMISSION_DENIED", which clients give as "permission-denied".
const toCode = (status: string) => status.toLowerCase().replaceAll('_', '-');
