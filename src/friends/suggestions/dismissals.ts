/** The list with the key at its newest end. Of a longer list than `cap`, the oldest are forgotten. */
export function rememberDismissed(dismissed: readonly string[] | null, key: string, cap: number): string[] {
  const others = (dismissed ?? []).filter((other) => other !== key);
  return cap > 0 ? [...others, key].slice(-cap) : [];
}
