const CHARACTER_WIDTH = 6.5;
/** Three characters. */
const NARROWEST = 19.5;

/** As much of a sender's name as fits beside the reactions; null where nothing does. */
export function getDisplayName(first: string, last: string | undefined, maxWidth: number): string | null {
  const fits = (name: string) => name.length * CHARACTER_WIDTH <= maxWidth;
  const names = last ? [`${first} ${last}`, `${first} ${last.charAt(0)}.`, first] : [first];
  return names.find(fits) ?? (maxWidth < NARROWEST ? null : first);
}
