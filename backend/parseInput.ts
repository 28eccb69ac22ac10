import { z } from 'zod';
import { Refusal } from './refusal';

/** What a request carries, checked against its schema; members that the schema doesn't name are dropped. */
export function parseInput<Schema extends z.ZodType>(schema: Schema, input: unknown): z.output<Schema> {
  const result = schema.safeParse(input ?? {});
  if (result.success) return result.data;
  throw new Refusal(400, 'INVALID_ARGUMENT', z.prettifyError(result.error));
}
