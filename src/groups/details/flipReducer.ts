type Picture = string | null;

interface Face {
  /** Null shows the members. */
  imageUrl: Picture;
  /** Of each picture that a face gets, so that it reports its loading anew. */
  key: number;
}

/** A picture with two faces, of which the hidden one loads what comes next. */
export interface FlipState {
  faces: readonly [Face, Face];
  front: 0 | 1;
  phase: 'idle' | 'preloading' | 'flipping';
  /** Stays until the new picture can be seen. */
  showsSpinner: boolean;
  flipCount: number;
}

export type FlipAction =
  { type: 'show'; imageUrl: Picture; isLoading: boolean } | { type: 'backLoaded' } | { type: 'flipDone' };

export const createInitialState = (imageUrl: Picture): FlipState => ({
  faces: [
    { imageUrl, key: 0 },
    { imageUrl: null, key: 1 },
  ],
  front: 0,
  phase: 'idle',
  showsSpinner: false,
  flipCount: 0,
});

const other = (face: 0 | 1) => (face === 0 ? 1 : 0);

const flip = (state: FlipState): FlipState => ({
  ...state,
  phase: 'flipping',
  front: other(state.front),
  flipCount: state.flipCount + 1,
});

/** Tell it at the end of each turn again what to show: what changed during the turn waits for that. */
export function flipReducer(state: FlipState, action: FlipAction): FlipState {
  const { faces, front, phase } = state;
  switch (action.type) {
    case 'show': {
      const { imageUrl, isLoading } = action;
      if (phase === 'flipping') return state;
      const showsSpinner = isLoading;
      if (imageUrl === faces[front].imageUrl) return { ...state, phase: 'idle', showsSpinner };
      if (phase === 'preloading' && imageUrl === faces[other(front)].imageUrl) return state;
      const back = { imageUrl, key: Math.max(faces[0].key, faces[1].key) + 1 };
      const staged = { ...state, faces: front === 0 ? [faces[0], back] : [back, faces[1]] } as FlipState;
      return imageUrl === null ? flip(staged) : { ...staged, phase: 'preloading' };
    }
    case 'backLoaded':
      return phase === 'preloading' ? flip(state) : state;
    case 'flipDone':
      return { ...state, phase: 'idle', showsSpinner: false };
  }
}
