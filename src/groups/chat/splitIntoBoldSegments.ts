/**
 * Splits a text into plain and bold parts by searching for each token from where the last one
 * found ended.
 */
export interface TextSegment {
  text: string;
  isBold: boolean;
}

/** Cuts a text around the tokens that it holds, in their order. */
export function splitIntoBoldSegments(text: string, tokens: readonly string[]): TextSegment[] {
  const segments: TextSegment[] = [];
  let cursor = 0;
  for (const token of tokens) {
    const start = token ? text.indexOf(token, cursor) : -1;
    // An empty or missing token is skipped without moving the cursor, so the next one is sought
    // from the same place.
    if (start < 0) continue;
    segments.push({ text: text.slice(cursor, start), isBold: false }, { text: token, isBold: true });
    cursor = start + token.length;
  }
  segments.push({ text: text.slice(cursor), isBold: false });
  return segments.filter((segment) => segment.text !== '');
}
