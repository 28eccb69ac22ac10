interface Patterns {
  /** Versions that no longer work. */
  force: string;
  /** Versions whose users should hear of a newer one. */
  recommend: string;
}

/** What the remote patterns ask of this version. A pattern that can't be read asks nothing. */
export function getRequiredUpgrade(version: string, { force, recommend }: Patterns) {
  const matches = (pattern: string) => pattern !== '' && new RegExp(pattern).test(version);
  try {
    if (matches(force)) return 'force';
    return matches(recommend) ? 'recommend' : null;
  } catch {
    return null;
  }
}
