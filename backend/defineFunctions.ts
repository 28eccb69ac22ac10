import type { z } from 'zod';
import type { Contract } from '../src/core/contract';
import type { Backend } from './backend';
import { parseInput } from './parseInput';
import { Refusal } from './refusal';

/** The body of the answer. `status` is 200 unless given; any entry of `errors` means failure. */
type Answer = { status?: number; errors?: string[]; data?: unknown; [member: string]: unknown } | string;

interface ServerFunction {
  run(payload: unknown, backend: Backend, uid: string | undefined): Promise<Answer | undefined>;
}

export type ServerFunctions = Record<string, ServerFunction>;

type Handler<Shape extends z.ZodRawShape, Caller> = (
  payload: z.output<z.ZodObject<Shape>>,
  backend: Backend & Caller,
  // biome-ignore lint/suspicious/noConfusingVoidType: a handler that only does something returns nothing.
) => Answer | undefined | void | Promise<Answer | undefined | void>;

/**
 * A function for people who are signed in. `uid` is the caller's, taken from the token.
 *
 *     export const reportFunctions: ServerFunctions = {
 *       reportMoment: forUser({ moment_uid: z.string() }, ({ moment_uid }, { uid, documents, outbox }) => {
 *         if (!documents.get(`moments/${moment_uid}`)) return refuse(404, 'There is no such moment.');
 *         outbox.add({ kind: 'report', to: 'Brivet', text: `${uid} reports the moment ${moment_uid}.` });
 *       }),
 *     };
 *
 * Members of the payload that the shape doesn't name are ignored. Writes are seen by every reader and
 * listener before the answer leaves, so finish them before returning.
 */
export const forUser = <Shape extends z.ZodRawShape>(
  shape: Shape,
  handler: Handler<Shape, { uid: string }>,
): ServerFunction => ({
  async run(payload, backend, uid) {
    if (!uid) throw notSignedIn();
    return (await handler(parseInput(shape, payload), { ...backend, uid })) ?? undefined;
  },
});

/** A function that also works signed out; then there is no `uid`. */
export const forAnyone = <Shape extends z.ZodRawShape>(
  shape: Shape,
  handler: Handler<Shape, { uid: string | undefined }>,
): ServerFunction => ({
  async run(payload, backend, uid) {
    return (await handler(parseInput(shape, payload), { ...backend, uid })) ?? undefined;
  },
});

export const notSignedIn = () =>
  new Refusal(401, 'UNAUTHENTICATED', 'Sign in first: this function needs a valid token.');

/** An answer that the app takes as a failure; it shows or logs the first text. */
export const refuse = (status: number, ...errors: string[]) => ({ status, errors });

type Reply<Named extends Contract> = z.input<Named['reply']> | ReturnType<typeof refuse>;

/** A function for people who are signed in, as its contract describes it. */
export const answerUser = <Named extends Contract>(
  { payload: { shape } }: Named,
  handler: (
    payload: z.output<Named['payload']>,
    caller: Backend & { uid: string },
    // biome-ignore lint/suspicious/noConfusingVoidType: a handler that only does something returns nothing.
  ) => Reply<Named> | void | Promise<Reply<Named> | void>,
): ServerFunction =>
  forUser(
    shape,
    (payload, caller) => handler(payload as z.output<Named['payload']>, caller) as Answer | undefined,
  );
