import { z } from 'zod';

/** Reads and writes a JSON text that holds a value of `schema`. */
export const jsonCodec = <Schema extends z.ZodType>(schema: Schema) =>
  z.codec(z.string(), schema, {
    decode(text, context) {
      try {
        return JSON.parse(text);
      } catch (error) {
        context.issues.push({
          code: 'invalid_format',
          format: 'json',
          input: text,
          message: (error as SyntaxError).message,
        });
        return z.NEVER;
      }
    },
    encode: (value) => JSON.stringify(value),
  });
