/** Up to when moments now count as seen, in milliseconds; null when the stored mark is as far already. */
export const computeLastSeenAdvance = (candidate: number | null, stored: number | undefined) =>
  candidate !== null && (stored === undefined || candidate > stored) ? candidate : null;
