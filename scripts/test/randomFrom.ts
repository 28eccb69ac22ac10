/** Chance that comes out the same for the same seed. */
export function randomFrom(seed: number) {
  let state = seed;
  function next() {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    // The unsigned shift by 0 turns a negative number into a positive one, so the result is at
    // least 0 and below 1. `upTo(3)` thus gives 0, 1 or 2.
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  }
  return {
    // `isOnce(4)` holds for draws below 0.25.
    isOnce: (inHowMany: number) => next() * inHowMany < 1,
    upTo: (limit: number) => Math.floor(next() * limit),
    pick: <Choice>(choices: readonly Choice[]) => choices[Math.floor(next() * choices.length)] as Choice,
  };
}
