import { z } from 'zod';
import * as amplitude from '../native/amplitude';
import { buildNumber, versionName } from '../native/device';
import { callFunction } from '../native/functions';
import { getAppInstanceId } from '../native/googleAnalytics';
import type { Contract } from './contract';
import { logger } from './logger';
import { getHelperFlag, HELPER_FLAG_COUNT } from './remoteConfig/service';
import { functionsDomains } from './remoteConfig/values';

const FunctionResponseSchema = z.looseObject({
  status: z.number().default(200),
  errors: z.array(z.string()).default([]),
});

/**
 * What a server function answers: 200 is success, 400 and above or any error is failure. Some put more
 * members beside these.
 */
export type FunctionResponse = z.output<typeof FunctionResponseSchema>;

/** An empty one stands for the client's own address. */
const DomainsSchema = z.array(z.url().or(z.literal('')));

let pickedDomain: string | undefined;

/** One of the configured addresses, the same for the whole run; none for the client's own. */
export function getCustomDomain() {
  if (pickedDomain) return pickedDomain;
  try {
    const domains = DomainsSchema.parse(JSON.parse(functionsDomains() || '[]'));
    pickedDomain = domains[Math.floor(Math.random() * domains.length)];
  } catch (error) {
    // Every write goes through here: one bad remote value must not stop them all.
    logger.error(new Error('Unable to parse functions_domains', { cause: error }));
  }
  return pickedDomain || undefined;
}

let appInstanceId: string | null = null;
getAppInstanceId().then(
  (id) => {
    appInstanceId = id;
  },
  () => {}, // Calls go on without it.
);

/** Who is calling, as the server's own analytics want to know it. */
export function analyticsParams() {
  const sessionId = amplitude.getSessionId();
  const deviceId = amplitude.getDeviceId();
  const flags = Array.from({ length: HELPER_FLAG_COUNT }, (_, index) => index + 1);
  return {
    analytics: {
      platform: 'android',
      android_build: buildNumber,
      android_version: versionName,
      experiments: Object.fromEntries(flags.map((flag) => [`android_flag_${flag}`, getHelperFlag(flag)])),
      ...(sessionId && deviceId && { amplitude: { session_id: sessionId, device_id: deviceId } }),
      ...(appInstanceId && { google_analytics: { app_instance_id: appInstanceId } }),
    },
  };
}

const addAnalytics = (payload: { analytics?: object }) => ({
  ...payload,
  analytics: { ...payload.analytics, ...analyticsParams().analytics },
});

/** The server's "no". */
export class ServerRefusal extends Error {
  constructor(
    readonly status: number,
    /** What the server wants people to read, if anything. */
    readonly text: string | undefined,
    /** The whole answer: some refusals carry more than a text. */
    readonly body: FunctionResponse,
  ) {
    super(text ?? 'Unknown cloud function error');
  }
}

function validateFunctionResponseWithNestedData(body: FunctionResponse) {
  const { status, errors } = body;
  if (status >= 400 || errors.length > 0) throw new ServerRefusal(status, errors[0], body);
}

function readAnswer<Schema extends z.ZodType>(name: string, schema: Schema, answer: unknown) {
  const { success, data, error } = schema.safeParse(answer);
  if (success) return data as z.output<Schema>;
  throw new Error(`The answer of ${name} doesn't fit its contract: ${z.prettifyError(error)}`, {
    cause: error,
  });
}

/**
 * One of the server's functions, by its name. It resolves with the reply as its contract reads it; whoever expects
 * a refusal catches the `ServerRefusal`. Each one stands in a small file of the room that it serves:
 *
 *     export const removeFriend = serverFunction('removeFriend', contract.removeFriend);
 */
export const serverFunction =
  <Named extends Contract>(name: string, { reply }: Named) =>
  async (
    ...[payload]: Record<never, never> extends z.input<Named['payload']>
      ? [payload?: z.input<Named['payload']>]
      : [payload: z.input<Named['payload']>]
  ): Promise<z.output<Named['reply']>> => {
    const { data } = await callFunction(name, addAnalytics(payload ?? {}), getCustomDomain());
    // A bare text carries no status.
    if (typeof data !== 'string') {
      validateFunctionResponseWithNestedData(readAnswer(name, FunctionResponseSchema, data));
    }
    return readAnswer<Named['reply']>(name, reply, data);
  };
