/*
 * Answers calls by function name on two routes, one for the app's functions and one for sign-in.
 * Both go through `run`, which finds the function and gives it the payload, the backend and the
 * caller's session. A missing session isn't refused here: the function gets undefined.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { Backend } from '../backend';
import type { ServerFunctions } from '../defineFunctions';
import { authService } from '../functions/authService';
import { serverFunctions } from '../functions/serverFunctions';
import { Refusal } from '../refusal';

type Call = { Params: { name: string }; Body: { data?: unknown } | undefined };

/** The callable functions of the app, in the form that the hosted service gives them, and sign-in. */
export function functionRoutes(app: FastifyInstance, backend: Backend) {
  app.post<Call>('/functions/:name', async (request) => {
    const answer = await backend.outages.run(request.params.name, () =>
      run(serverFunctions, request, request.body?.data),
    );
    // The spread comes last, so an answer with its own `status` replaces the 200. An answer of
    // undefined gives the status alone.
    return { result: typeof answer === 'string' ? answer : { status: 200, ...answer } };
  });

  // Here the whole body is the payload, without the `data` around it.
  app.post<Call>('/auth/:name', async (request) => (await run(authService, request, request.body)) ?? {});

  async function run(functions: ServerFunctions, request: FastifyRequest<Call>, payload: unknown) {
    const { name } = request.params;
    // A plain lookup would also find inherited names such as `toString`.
    const called = Object.hasOwn(functions, name) ? functions[name] : undefined;
    if (!called) throw new Refusal(404, 'NOT_FOUND', `The backend has no function "${name}".`);
    return called.run(payload, backend, sessionOf(request, backend));
  }
}

function sessionOf(request: FastifyRequest, { sessions }: Backend) {
  const token = tokenOf(request);
  return token ? sessions.readToken('session', token) : undefined;
}

/** Who is asking, by the token alone. */
export const callerOf = (request: FastifyRequest, backend: Backend) => sessionOf(request, backend)?.uid;

export const tokenOf = ({ headers }: FastifyRequest) => headers.authorization?.replace(/^Bearer /, '');
