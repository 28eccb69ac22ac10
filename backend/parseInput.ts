import { z } from 'zod';
import { Refusal } from './refusal';

/** What a request carries, checked member by member; members that the shape doesn't name are dropped. */
export function parseInput<Shape extends z.ZodRawShape>(shape: Shape, input: unknown) {
  const result = z.object(shape).safeParse(input ?? {});
  if (result.success) return result.data;
  throw new Refusal(400, 'INVALID_ARGUMENT', z.prettifyError(result.error));
}

/** An id that becomes part of a document's path. */
export const documentId = z.string().regex(/^[^/]+$/);
