import { androidMarkMomentAsViewed } from '../remoteValues';
import { getInitialHistoryStateV2, type HistoryActionV2, type HistoryStateV2 } from './historyState';
import { historyStateReducerV2 } from './historyStateReducerV2';
import { runHistoryEffects } from './runHistoryEffects';

export type HistoryStore = ReturnType<typeof createHistoryStore>;

/**
 * Holds the history outside of React, which may compute a state more than once: what an action sets off,
 * such as an upload, happens once.
 */
export function createHistoryStore() {
  let state = getInitialHistoryStateV2();
  const listeners = new Set<(state: HistoryStateV2) => void>();
  return {
    getState: () => state,

    subscribe(listener: (state: HistoryStateV2) => void): () => void {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },

    dispatch(action: HistoryActionV2) {
      if (action.type === 'addViewedMoment' && !androidMarkMomentAsViewed()) return;
      const before = state;
      const after = historyStateReducerV2(before, action);
      state = after;
      if (after !== before) for (const listener of listeners) listener(after);
      runHistoryEffects(action, before, after);
    },
  };
}
