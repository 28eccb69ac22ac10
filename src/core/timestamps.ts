import { z } from 'zod';
import { Timestamp } from '../native/documents';
import { wireTimestamp } from './contract';

const TYPE = '__FirestoreTimestamp__';

interface Seconds {
  seconds: number;
  nanoseconds: number;
}

function hasSeconds(value: unknown): value is Seconds {
  return typeof value === 'object' && value !== null && 'seconds' in value && 'nanoseconds' in value;
}

const tag = ({ seconds, nanoseconds }: Seconds) => ({ __type: TYPE, seconds, nanoseconds });

/**
 * For `JSON.stringify`, so that a record's timestamps survive. It reads the holder, since `value` may
 * already have been turned into something else by the timestamp's own `toJSON`.
 */
export function timestampReplacer(this: unknown, key: string, value: unknown) {
  const original = (this as Record<string, unknown>)[key];
  return original instanceof Timestamp ? tag(original) : value;
}

/** For `JSON.parse`: gives back what `timestampReplacer` wrote. */
export function timestampReviver(_key: string, value: unknown) {
  return hasSeconds(value) && '__type' in value && value.__type === TYPE
    ? new Timestamp(value.seconds, value.nanoseconds)
    : value;
}

/** Keeps fractions of a millisecond. */
export const momentTimestampMillis = ({ seconds, nanoseconds }: Seconds) =>
  seconds * 1000 + nanoseconds / 1_000_000;

/** A timestamp as server functions send it. */
export const DeserializedFirestoreTimestampSchema = wireTimestamp.transform(
  ({ _seconds, _nanoseconds }) => new Timestamp(_seconds, _nanoseconds),
);

/** A timestamp as server functions take it. */
export const SerializedFirestoreTimestampSchema = z
  .instanceof(Timestamp)
  .transform(({ seconds, nanoseconds }) => ({ _seconds: seconds, _nanoseconds: nanoseconds }));
