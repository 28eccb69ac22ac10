import { z } from 'zod';
import { isSingleEmoji } from './emoji';

/**
 * What a server function takes and what it answers. A room's contracts stand in its `contract.ts`, which imports
 * only `zod`, files like this one and other contracts, so that the backend checks the same shapes.
 *
 *     export const getUserByUsername = {
 *       payload: z.object({ username: z.string() }),
 *       reply: dataOf(AnyUserSchema),
 *     };
 */
export interface Contract {
  payload: z.ZodType<object, object>;
  /** Reads the answer's body: its input is what the server writes, its output what the caller gets. */
  reply: z.ZodType;
}

/** An id that becomes part of a document's path. */
export const documentId = z.string().regex(/^[^/]+$/);

/** What people react with. */
export const oneEmoji = z.string().trim().refine(isSingleEmoji, 'This is not one emoji.');

/** A timestamp on its way; `core/timestamps.ts` converts it. */
export const wireTimestamp = z.object({ _seconds: z.int(), _nanoseconds: z.int() });

/** For a function whose answer stands under `data`. */
export const dataOf = <Schema extends z.ZodType>(schema: Schema) =>
  z.object({ data: schema }).transform((body) => (body as { data: z.output<Schema> }).data);

/** For a function that only does something. */
export const nothing = z.looseObject({}).transform((): void => undefined);
