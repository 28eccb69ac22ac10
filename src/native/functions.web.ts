import { getCurrentUser, getIdToken } from './auth';
import { BackendError, callBackend } from './browser/backend';

/** Calls a server function by its name, at the given base address or at the backend's own. */
export async function callFunction(
  name: string,
  payload: object,
  domain = '/functions',
): Promise<{ data: unknown }> {
  const caller = getCurrentUser()?.uid;
  const call = async (renewToken = false) => {
    const token = getCurrentUser() ? await getIdToken(renewToken) : undefined;
    const body = { data: payload };
    return callBackend<{ result: unknown }>(`${domain}/${name}`, { body, token });
  };
  try {
    // A backend that has started afresh no longer knows the token; whoever may stay gets a new one. Meanwhile
    // somebody else can have signed in, who didn't ask for this.
    const isOutdated = (error: unknown) =>
      error instanceof BackendError && error.status === 401 && caller && getCurrentUser()?.uid === caller;
    const { result } = await call().catch((error) =>
      isOutdated(error) ? call(true) : Promise.reject(error),
    );
    return { data: result };
  } catch (error) {
    // A session that ended meanwhile is no answer either, and what was asked for waits for its owner.
    if (error instanceof BackendError && !error.code.startsWith('auth/')) throw error;
    const unanswered = new Error(`${name}: the backend doesn't answer.`, { cause: error });
    throw Object.assign(unanswered, { code: 'unavailable' });
  }
}
