/*
 * Runs lists of actions through flipReducer, from a state whose front face shows 'a', and compares
 * what can be seen at the end.
 */
import { createInitialState, type FlipAction, type FlipState, flipReducer } from './flipReducer';

const show = (imageUrl: string | null, isLoading = false): FlipAction => ({
  type: 'show',
  imageUrl,
  isLoading,
});
const loaded: FlipAction = { type: 'backLoaded' };
const done: FlipAction = { type: 'flipDone' };

/**
 * Looks at the front face only: a picture staged on the back leaves 'a' here and shows merely as
 * 'preloading'.
 */
const see = ({ faces, front, phase, showsSpinner }: FlipState) => [
  faces[front].imageUrl,
  phase,
  showsSpinner,
];

// In the case of a removal during a turn, the first show(null) is ignored because 'b' is still
// flipping; after flipDone the second one flips at once, as null needs no loading.
test.each<[string, FlipAction[], ReturnType<typeof see>]>([
  ['a new picture waits until it is there', [show('b')], ['a', 'preloading', false]],
  ['then it turns into view', [show('b'), loaded], ['b', 'flipping', false]],
  ['the members need no loading', [show(null)], [null, 'flipping', false]],
  ['the same picture turns nothing', [show('a'), loaded], ['a', 'idle', false]],
  ['a change taken back while it loads', [show('b'), show('a'), loaded], ['a', 'idle', false]],
  [
    'one removed during a turn goes with the next',
    [show('b'), loaded, show(null), done, show(null)],
    [null, 'flipping', false],
  ],
  [
    'the spinner stays until the new one is seen',
    [show('a', true), show('b'), loaded],
    ['b', 'flipping', true],
  ],
  ['and ends with the turn', [show('a', true), show('b'), loaded, done], ['b', 'idle', false]],
  ['it ends at once without a new picture', [show('a', true), show('a')], ['a', 'idle', false]],
])('%s', (_, actions, seen) => {
  expect(see(actions.reduce(flipReducer, createInitialState('a')))).toEqual(seen);
});
