import { z } from 'zod';

let report = (error: Error) => console.warn(error);

/** Tells where records that can't be read are reported. This file stays free of the app, so that the backend can use it. */
export function reportDroppedRecords(reporter: (error: Error) => void) {
  report = reporter;
}

/** The record as `schema` reads it; undefined, and a line in the log, when it doesn't fit. */
export function readRecord<Schema extends z.ZodType>(schema: Schema, record: unknown, source: string) {
  const outcome = schema.safeParse(record);
  if (outcome.success) return outcome.data as z.output<Schema>;
  report(new Error(`Left out what can't be read: ${source}`, { cause: outcome.error }));
  return undefined;
}

/** A list of which the entries that don't fit are left out, so that one bad record never hides the good ones. */
export const listOf = <Schema extends z.ZodType>(schema: Schema, source: string) =>
  z
    .array(z.custom<z.input<Schema>>())
    .transform((records) =>
      records.map((record) => readRecord(schema, record, source)).filter((record) => record !== undefined),
    );

/** A member that its record can do without: missing, with a line in the log, when it doesn't fit. */
export const orNothing = <Schema extends z.ZodType>(schema: Schema, source: string) =>
  schema
    .nullish()
    .transform((value) => value ?? undefined)
    .catch(({ error }) => {
      report(new Error(`Left out what can't be read: ${source}`, { cause: error }));
      return undefined;
    });
