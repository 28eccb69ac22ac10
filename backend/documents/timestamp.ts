const MILLISECOND = 1_000_000;

/** A point in time as documents hold it, finer than a `Date`. */
export class Timestamp {
  constructor(
    readonly seconds: number,
    readonly nanoseconds: number,
  ) {
    if (!Number.isInteger(seconds) || !Number.isInteger(nanoseconds)) {
      throw new RangeError(
        `A timestamp needs whole seconds and nanoseconds, not ${seconds} and ${nanoseconds}. Use Timestamp.fromMillis(ms) for a number of milliseconds.`,
      );
    }
  }

  static now() {
    return Timestamp.fromMillis(Date.now());
  }

  static fromDate(date: Date) {
    return Timestamp.fromMillis(date.getTime());
  }

  static fromMillis(millis: number) {
    const seconds = Math.floor(millis / 1000);
    return new Timestamp(seconds, Math.floor((millis - seconds * 1000) * MILLISECOND));
  }

  toMillis() {
    return this.seconds * 1000 + Math.floor(this.nanoseconds / MILLISECOND);
  }

  toDate() {
    return new Date(this.toMillis());
  }

  isEqual(other: Timestamp) {
    return this.seconds === other.seconds && this.nanoseconds === other.nanoseconds;
  }

  /** Lets `<` and `>` compare two timestamps: a text of fixed length, also for times before 1970. */
  valueOf() {
    const sinceYearOne = this.seconds + 62_135_596_800;
    return `${String(sinceYearOne).padStart(12, '0')}.${String(this.nanoseconds).padStart(9, '0')}`;
  }
}
