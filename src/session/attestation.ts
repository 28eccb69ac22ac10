/*
 * Obtains the proofs that sensitive calls carry: an App Check token or, where none can be had, a
 * reCAPTCHA token. `initRecaptchaClient` tries attestation first and fetches a client only if that
 * yields nothing; the result is kept in `recaptchaClientAtom`, which the hook and the plain
 * functions share. `getRecaptchaTokenUnlessAttested` asks for attestation again at each call
 * before it turns to that client. Outcomes go to analytics, with failures sorted into a few
 * classes by their text.
 */
import { atom, getDefaultStore, useAtomValue } from 'jotai';
import { useMemo } from 'react';
import { buildConfig } from '../core/buildConfig';
import { logger } from '../core/logger';
import { androidSignupRecaptchaEnabled } from '../core/remoteConfig/values';
import { endTrace, startTrace } from '../core/traces';
import { getAttestationToken, initializeAttestation } from '../native/attestation';
import { getCurrentUser } from '../native/auth';
import { fetchRecaptchaClient, RecaptchaAction, type RecaptchaClient } from '../native/recaptcha';
import { logAttemptedAppCheckToken, logAttemptedRecaptchaAction } from '../telemetry/events/account';
import { setExecutedRecaptchaAction } from '../telemetry/signUpFunnel';

/**
 * A client is present exactly when the status is `ok`, so a test of one narrows the other.
 */
type RecaptchaClientState =
  { status: 'not_initialized' | 'error'; client: null } | { status: 'ok'; client: RecaptchaClient };

/**
 * Still `not_initialized` after a successful attestation, which is no failure. It is written to
 * jotai's default store; a component under a `Provider` with a store of its own wouldn't see the
 * client.
 */
export const recaptchaClientAtom = atom<RecaptchaClientState>({ status: 'not_initialized', client: null });

/** One action for each kind of sensitive call. */
export const BrivetRecaptchaAction = {
  VALIDATE_USERNAME: RecaptchaAction.custom('validate_username'),
  CLAIM_USERNAME: RecaptchaAction.custom('claim_username'),
  SEND_FRIEND_REQUEST: RecaptchaAction.custom('send_friend_request'),
  REQUEST_USER_DATA_EXPORT: RecaptchaAction.custom('request_user_data_export'),
  GET_MOMENT_OVERLAY_DATA: RecaptchaAction.custom('get_moment_overlay_data'),
  GROUP_MEMBERSHIP: RecaptchaAction.custom('group_membership'),
};

/**
 * In characters; longer texts are cut before they go to analytics.
 */
const MAX_MESSAGE_LENGTH = 100;

/**
 * Signs have to be in lower case, because the message is lowered before the comparison.
 */
type Classes = readonly (readonly [code: string, signs: readonly string[]])[];

/**
 * The order matters when a message shows several signs: "App attestation failed: network timeout"
 * counts as `network`, which stands before `attestation_failed`.
 */
const ATTESTATION_FAILURES: Classes = [
  ['too_many_attempts', ['too many attempts']],
  ['network', ['unknownhostexception', 'unable to resolve host', 'network', 'connection', 'timeout']],
  ['attestation_failed', ['app attestation failed', '403']],
  ['integrity_error', ['integrity']],
];
/**
 * A timeout is a class of its own here, while above it belongs to `network`.
 */
const RECAPTCHA_FAILURES: Classes = [
  ['network', ['network error', 'no network']],
  ['timeout', ['timeout']],
  ['invalid_site_key', ['site key']],
];

/** The first class of which the message shows a sign. */
function classify(message: string, classes: Classes) {
  const text = message.toLowerCase();
  return classes.find(([, signs]) => signs.some((sign) => text.includes(sign)))?.[0] ?? 'unknown';
}

/**
 * Code and message both take part in the classification: code "app/403" with message "Denied"
 * gives "app/403 Denied", which is `attestation_failed`. A part that isn't text counts as empty.
 */
function getErrorText(error: unknown) {
  if (typeof error !== 'object' || error === null) return String(error);
  const { code, message } = error as { code?: unknown; message?: unknown };
  return [code, message].map((part) => (typeof part === 'string' ? part : '')).join(' ');
}

export const normalizeAppCheckError = (error: unknown) => classify(getErrorText(error), ATTESTATION_FAILURES);

export async function initAppCheck(useDebugProvider: boolean): Promise<void> {
  startTrace('init_app_check');
  await initializeAttestation(
    useDebugProvider
      ? { provider: 'debug', debugToken: buildConfig.appCheck.debugToken }
      : { provider: 'playIntegrity' },
  );
  endTrace('init_app_check');
}

/** Proves that this is the genuine app, or null. `context` names the asking step in analytics. */
export async function getAppCheckToken(context: string, tag: string): Promise<string | null> {
  try {
    const token = await getAttestationToken();
    // An empty token is logged apart from a failure, but callers get null for both.
    logAttemptedAppCheckToken({ context, result: token ? 'success' : 'empty_token' });
    return token || null;
  } catch (error) {
    logAttemptedAppCheckToken({
      context,
      result: normalizeAppCheckError(error),
      error_message: getErrorText(error).slice(0, MAX_MESSAGE_LENGTH),
    });
    logger.error(new Error('Failed to get App Check token.', { cause: error }), tag);
    return null;
  }
}

/** Only a device that can't be attested needs the anti-bot client. */
export async function initRecaptchaClient(): Promise<void> {
  // With the switch off the atom stays as it is, and a later attempt to execute an action ends as
  // `client_not_ready`.
  if (!androidSignupRecaptchaEnabled()) return;
  startTrace('init_recaptcha');
  getDefaultStore().set(recaptchaClientAtom, await createRecaptchaClient());
  endTrace('init_recaptcha');
}

async function createRecaptchaClient(): Promise<RecaptchaClientState> {
  const { siteKey } = buildConfig.recaptcha;
  if (!siteKey) {
    logger.error(new Error('Recaptcha site key is not provided.'));
    return { status: 'error', client: null };
  }
  // Comes before the fetch, so that a device that can be attested never loads the client.
  if (await getAppCheckToken('recaptcha_init', 'initRecaptchaClient')) {
    return { status: 'not_initialized', client: null };
  }
  try {
    return { status: 'ok', client: await fetchRecaptchaClient(siteKey) };
  } catch (cause) {
    logger.error(new Error('Failed to fetch reCAPTCHA client.', { cause }));
    return { status: 'error', client: null };
  }
}

export async function executeRecaptchaActionFn(
  client: RecaptchaClient,
  action: RecaptchaAction,
): Promise<string> {
  // Started first and awaited later, so the funnel notes the action as executed whatever comes of
  // it.
  const execution = client.execute(action);
  setExecutedRecaptchaAction();
  try {
    const token = await execution;
    logAttemptedRecaptchaAction({ action: action.action, result: 'success' });
    return token;
  } catch (error) {
    const message = error instanceof Error ? error.message : String(error);
    logAttemptedRecaptchaAction({
      action: action.action,
      result: classify(message, RECAPTCHA_FAILURES),
      error_message: message.slice(0, MAX_MESSAGE_LENGTH),
    });
    // Logging doesn't settle the failure; the caller decides whether to go on without a token.
    throw error;
  }
}

/**
 * Being async, it rejects when there is no client, so callers handle that like a failed execution.
 */
async function executeWith({ client }: RecaptchaClientState, action: RecaptchaAction) {
  if (client) return executeRecaptchaActionFn(client, action);
  logAttemptedRecaptchaAction({ action: action.action, result: 'client_not_ready' });
  throw new Error('Recaptcha client is not ready.');
}

/**
 * The returned object changes only with the state, so an effect that depends on it runs again when
 * the client arrives.
 */
export function useExecuteRecaptchaAction() {
  const state = useAtomValue(recaptchaClientAtom);
  return useMemo(
    () => ({ executeRecaptchaAction: (action: RecaptchaAction) => executeWith(state, action) }),
    [state],
  );
}

/**
 * The anti-bot token that a sensitive call takes along when the device can't be attested. Without
 * one the call goes out all the same, but not in the name of somebody who has signed in meanwhile.
 */
export async function getRecaptchaTokenUnlessAttested(
  action: RecaptchaAction,
  context: string,
  tag: string,
): Promise<string | undefined> {
  // Noted before the first wait. If nobody is signed in before or after, undefined equals
  // undefined and the call goes on.
  const caller = getCurrentUser()?.uid;
  const token = await findRecaptchaToken(action, context, tag);
  // Signing in during the wait also counts as a change and rejects.
  if (getCurrentUser()?.uid !== caller) throw new Error('Whoever asked for this has signed out.');
  return token;
}

/**
 * Undefined means either that attestation worked or that no token could be got; the latter is
 * logged.
 */
async function findRecaptchaToken(action: RecaptchaAction, context: string, tag: string) {
  if (await getAppCheckToken(context, tag)) return undefined;
  try {
    return await executeWith(getDefaultStore().get(recaptchaClientAtom), action);
  } catch (error) {
    logger.error(error, tag);
    return undefined;
  }
}
