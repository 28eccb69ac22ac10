import { type JournalingAction, journalingReducer } from './journalingReducer';
import type { JournalingState } from './journalingState';

/** Outside of React, so that whoever asks for a month sees at once that somebody else has. */
export function createJournalingStore(initialState: JournalingState) {
  let state = initialState;
  const listeners = new Set<() => void>();
  return {
    getState: () => state,
    subscribe(listener: () => void): () => void {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    dispatch(action: JournalingAction) {
      const before = state;
      state = journalingReducer(before, action);
      if (state !== before) for (const listener of listeners) listener();
    },
  };
}
