/** In random order, except for the last: that one is "something else" and the like. */
export function randomizeOptions(options: readonly string[]): readonly string[] {
  const order = options.slice(0, -1);
  for (let left = order.length - 1; left > 0; left--) {
    const pick = Math.floor(Math.random() * (left + 1));
    [order[left], order[pick]] = [order[pick] as string, order[left] as string];
  }
  return [...order, ...options.slice(-1)];
}

/** What is chosen after a press, where several options may be; the last goes with none of the others. */
export function toggleOption(options: readonly string[], chosen: readonly string[], pressed: string) {
  const last = options.at(-1);
  const standing = chosen.filter((option) => (option === last) === (pressed === last));
  return standing.includes(pressed)
    ? standing.filter((option) => option !== pressed)
    : [...standing, pressed];
}
