import type { UsernameCheck } from './checkUsername';

export interface UsernameClaimState {
  username: string;
  loadingValidateUsername: boolean;
  error: string | null;
  /** The server has said that this very username is free, so it can be saved. */
  validated: boolean;
  /** The check got no answer, so this very username can be checked again. */
  isUnanswered: boolean;
  step: 'claim' | 'success';
  loadingSetUsername: boolean;
}

export type UsernameAction =
  | { type: 'changed_username'; username: string }
  | { type: 'validate' }
  /** A check has ended: without an error the username is free. */
  | ({ type: 'username_validated'; username: string } & UsernameCheck)
  | { type: 'begin_set_username' }
  | { type: 'username_set' }
  /** Saving has failed. A name that the server has not refused can be sent again as it is. */
  | { type: 'error'; error: string; isRefused: boolean };

export const initialUsernameState: UsernameClaimState = {
  username: '',
  loadingValidateUsername: false,
  error: null,
  validated: false,
  isUnanswered: false,
  step: 'claim',
  loadingSetUsername: false,
};

const unchecked = { loadingValidateUsername: false, error: null, validated: false, isUnanswered: false };

export function usernamesReducer(state: UsernameClaimState, action: UsernameAction): UsernameClaimState {
  switch (action.type) {
    case 'changed_username':
      return { ...state, ...unchecked, username: action.username };
    case 'validate':
      return { ...state, ...unchecked, loadingValidateUsername: true };
    case 'username_validated': {
      const { username, error, isUnanswered = false } = action;
      // An answer, or a failure, that comes late is about a text that is no longer there.
      if (username !== state.username || state.loadingSetUsername) return state;
      return { ...state, loadingValidateUsername: false, error, validated: error === null, isUnanswered };
    }
    case 'begin_set_username':
      return { ...state, loadingSetUsername: true };
    case 'username_set':
      return { ...state, loadingSetUsername: false, step: 'success' };
    case 'error':
      return { ...state, loadingSetUsername: false, error: action.error, validated: !action.isRefused };
    default:
      throw new Error('Unknown action in usernames reducer', { cause: action satisfies never });
  }
}
