import { createContextWithSelector } from '../core/createContextWithSelector';

export interface BlockedUser {
  uid: string;
  firstName: string;
  lastName: string;
  phone?: string;
}

interface BlockedUsers {
  blockedUsers: readonly BlockedUser[];
  /** Whether a list is known, from this phone or from the server. */
  loaded: boolean;
}

const { Provider, useContextSelector, useContextValue } = createContextWithSelector<BlockedUsers>({
  blockedUsers: [],
  loaded: false,
});

export const useBlockedUsers = useContextValue;
export const useBlockedUsersSelector = useContextSelector;
export const BlockedUsersProvider = Provider;
