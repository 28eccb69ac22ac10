interface IdentifiedMoment {
  /** Null until the server's copy of a sent moment is known. */
  canonical_uid: string | null;
  md5?: string;
  date: { seconds: number; nanoseconds: number };
}

/** The key that a moment from this phone and its copy on the server share. */
export const buildDeduplicatedMd5BasedKey = ({ md5, date }: IdentifiedMoment) =>
  `${md5}-${date.seconds}-${date.nanoseconds}`;

/** What a moment is known by in lists and in the flight between grid and pager. */
export const getMomentKey = (moment: IdentifiedMoment) =>
  moment.canonical_uid === null || moment.md5 ? buildDeduplicatedMd5BasedKey(moment) : moment.canonical_uid;
