/*
 * Covers the shuffling of survey options and the choosing of several.
 */
import { randomizeOptions, toggleOption } from './surveyAnswer';

test('options change places, but the last stays last', () => {
  const options = ['A friend', 'A film', 'The store', 'Elsewhere'];
  const orders = Array.from({ length: 100 }, () => randomizeOptions(options));
  // Three options can move, which gives 3! = 6 orders. The chance that 100 draws miss one of them
  // is below one in a million.
  expect(new Set(orders.map(String)).size).toBe(6);
  expect(orders.every((order) => order[3] === 'Elsewhere')).toBe(true);
  expect(randomizeOptions(['Yes', 'No'])).toEqual(['Yes', 'No']);
});

test('the last option excludes the others', () => {
  const options = ['Family', 'Friends', 'None of these'];
  const presses = [
    ['Family', ['Family']],
    ['Friends', ['Family', 'Friends']],
    ['None of these', ['None of these']],
    ['Friends', ['Friends']],
    ['Family', ['Friends', 'Family']],
    ['Friends', ['Family']],
    ['Family', []],
  ] as const;
  let chosen: readonly string[] = [];
  for (const [pressed, expected] of presses) {
    // Each press builds on the result of the one before, so the order of the rows matters.
    chosen = toggleOption(options, chosen, pressed);
    expect(chosen).toEqual(expected);
  }
});
