import type { Timestamp } from './documents/timestamp';

/** A timestamp as server functions answer with it. */
export const toWireTimestamp = ({ seconds, nanoseconds }: Timestamp) => ({
  _seconds: seconds,
  _nanoseconds: nanoseconds,
});
