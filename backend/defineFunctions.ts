import { z } from 'zod';
import type { Contract } from '../src/core/contract';
import type { Backend } from './backend';
import { parseInput } from './parseInput';
import { Refusal } from './refusal';

/** The body of the answer. `status` is 200 unless given; any entry of `errors` means failure. */
type Answer = { status?: number; errors?: string[]; data?: unknown; [member: string]: unknown } | string;

interface Session {
  uid: string;
  /** When they last proved who they are, in milliseconds. */
  signedInAt: number;
}

interface ServerFunction {
  run(payload: unknown, backend: Backend, session: Session | undefined): Promise<Answer | undefined>;
}

export type ServerFunctions = Record<string, ServerFunction>;

type Reply<Named extends Contract> = z.input<Named['reply']> | ReturnType<typeof refuse>;

type Handler<Named extends Contract, Caller> = (
  payload: z.output<Named['payload']>,
  backend: Backend & Caller,
  // biome-ignore lint/suspicious/noConfusingVoidType: a handler that only does something returns nothing.
) => Reply<Named> | void | Promise<Reply<Named> | void>;

async function answer<Named extends Contract, Caller>(
  contract: Named,
  handler: Handler<Named, Caller>,
  payload: unknown,
  caller: Backend & Caller,
) {
  const input = parseInput(contract.payload, payload) as z.output<Named['payload']>;
  return (await handler(input, caller)) as Answer | undefined;
}

/**
 * A function for people who are signed in, as its contract describes it. `uid` is the caller's, taken from the token.
 *
 *     export const reportFunctions: ServerFunctions = {
 *       reportMoment: answerUser(contract.reportMoment, ({ moment_uid }, { uid, documents, outbox }) => {
 *         if (!documents.get(`moments/${moment_uid}`)) return refuse(404, 'There is no such moment.');
 *         outbox.add({ kind: 'report', to: 'Brivet', text: `${uid} reports the moment ${moment_uid}.` });
 *       }),
 *     };
 *
 * Members of the payload that the contract doesn't name are ignored. Writes are seen by every reader and
 * listener before the answer leaves, so finish them before returning.
 */
export const answerUser = <Named extends Contract>(
  contract: Named,
  handler: Handler<Named, Session>,
): ServerFunction => ({
  async run(payload, backend, session) {
    if (!session) throw notSignedIn();
    return answer(contract, handler, payload, { ...backend, ...session });
  },
});

/** A function that also works signed out; then there is no `uid`. */
export const answerAnyone = <Named extends Contract>(
  contract: Named,
  handler: Handler<Named, { uid: string | undefined }>,
): ServerFunction => ({
  async run(payload, backend, session) {
    return answer(contract, handler, payload, { ...backend, uid: session?.uid });
  },
});

const untyped = <Shape extends z.ZodRawShape>(shape: Shape) => ({
  payload: z.object(shape),
  reply: z.custom<Answer>(),
});

type Untyped<Shape extends z.ZodRawShape> = ReturnType<typeof untyped<Shape>>;

/** For functions that have no contract yet: write one, then use `answerUser`. */
export const forUser = <Shape extends z.ZodRawShape>(
  shape: Shape,
  handler: Handler<Untyped<Shape>, Session>,
) => answerUser(untyped(shape), handler);

/** For functions that have no contract yet: write one, then use `answerAnyone`. */
export const forAnyone = <Shape extends z.ZodRawShape>(
  shape: Shape,
  handler: Handler<Untyped<Shape>, { uid: string | undefined }>,
) => answerAnyone(untyped(shape), handler);

export const notSignedIn = () =>
  new Refusal(401, 'UNAUTHENTICATED', 'Sign in first: this function needs a valid token.');

/** An answer that the app takes as a failure; it shows or logs the first text. */
export const refuse = (status: number, ...errors: string[]) => ({ status, errors });
