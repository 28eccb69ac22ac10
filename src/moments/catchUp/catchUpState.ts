import { type CatchUpInputs, type CatchUpResolution, resolveCatchUpStack } from './resolveCatchUpStack';

interface CatchUpRequest {
  /** Up to when the user had seen everything, in milliseconds; missing when that was never noted. */
  lastSeenMs?: number;
  /** The request came with the link that started the app. */
  coldStart: boolean;
  /** When the moment was sent with which the widget opened the app. */
  latestMomentTimestampMs?: number;
}

export interface CatchUpState {
  /** Counts the requests. */
  requestSeq: number;
  phase:
    | { status: 'idle' }
    /** Waits for the history. */
    | ({ status: 'preparing' } & CatchUpRequest)
    | { status: 'ready'; resolution: CatchUpResolution };
}

export type CatchUpAction =
  | ({ type: 'requested' } & CatchUpRequest)
  /** `requestId` is the `requestSeq` that the inputs were gathered for. */
  | { type: 'resolveRequested'; requestId: number; inputs: CatchUpInputs }
  | { type: 'cleared' };

export const getInitialCatchUpState = (): CatchUpState => ({ requestSeq: 0, phase: { status: 'idle' } });

/** The state after an action. One that doesn't fit leaves the very same state. */
export function catchUpReducer(state: CatchUpState, action: CatchUpAction): CatchUpState {
  const { requestSeq, phase } = state;
  switch (action.type) {
    case 'requested': {
      const { type: _, ...request } = action;
      return { requestSeq: requestSeq + 1, phase: { status: 'preparing', ...request } };
    }
    case 'resolveRequested': {
      if (phase.status !== 'preparing' || action.requestId !== requestSeq) return state;
      const { lastSeenMs, latestMomentTimestampMs } = phase;
      const resolution = resolveCatchUpStack({ ...action.inputs, lastSeenMs, latestMomentTimestampMs });
      return { requestSeq, phase: { status: 'ready', resolution } };
    }
    case 'cleared':
      return phase.status === 'idle' ? state : { requestSeq, phase: { status: 'idle' } };
    default:
      throw new Error(`Exhaustive check failed for action ${JSON.stringify(action satisfies never)}`);
  }
}
