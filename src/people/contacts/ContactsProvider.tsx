/*
 * Reads the address book once permission is granted and shares it through a context, marked with
 * what the server knows. An effect looks up the permission, asks for it if the caller wished so,
 * and starts a refresh. The refresh publishes the plain list first and a marked copy once
 * suggestions arrive. Listing has to come before the query, because the server is asked by the
 * normalised numbers.
 */
import { useQueryClient } from '@tanstack/react-query';
import { createContext, type ReactNode, useCallback, useContext, useEffect, useMemo, useState } from 'react';
import { logger } from '../../core/logger';
import { serverFunction } from '../../core/serverFunction';
import { getContacts } from '../../native/contacts';
import { getNetworkCountryIso } from '../../native/countryCode';
import { getPermission, requestPermission } from '../../native/permissions';
import { useAuthState } from '../../session/AuthProvider';
import { logCompletedContacts } from '../../telemetry/events/account';
import { setEnabledContacts } from '../../telemetry/userProperties';
import * as contract from '../contract';
import { addSuggestions, listContacts } from './listContacts';
import type { PhoneContact } from './phoneContact';

interface ContactsPermissions {
  granted: boolean;
  canAskAgain: boolean;
}

export interface ContactsContextValue {
  /** Sorted by name. */
  contacts: PhoneContact[];
  refreshContacts: (skipPermissionCheck?: boolean) => Promise<void>;
  permissions: ContactsPermissions;
  requestPermissions: () => Promise<ContactsPermissions>;
}

export const ContactsContext = createContext<ContactsContextValue>({
  contacts: [],
  refreshContacts: async () => {},
  permissions: { granted: false, canAskAgain: false },
  // Rejects because a caller waits for an answer that only a provider can give; the default
  // refresh just does nothing.
  requestPermissions: () => Promise.reject(new Error('useContacts must be used within a ContactsProvider')),
});

export const useContacts = (): ContactsContextValue => useContext(ContactsContext);

const DEFAULT_REGION = 'US';
const LARGEST_ADDRESS_BOOK = 10_000;
const TWO_HOURS = 2 * 60 * 60 * 1000;

const suggestFriends = serverFunction('suggestFriends', contract.suggestFriends);

interface Props {
  children: ReactNode;
  requestPermissionsOnMount?: boolean;
}

/** The phone's address book, and what the server knows of its numbers. */
export function ContactsProvider({ children, requestPermissionsOnMount = false }: Props) {
  const { authUserId } = useAuthState();
  const [contacts, setContacts] = useState<PhoneContact[]>([]);
  const [permissions, setPermissions] = useState<ContactsPermissions>({ granted: false, canAskAgain: false });
  const getSuggestions = useSuggestions(authUserId);

  // Handing back the current object when neither field changed lets React skip a render. The pair
  // is also returned, so that callers can store a permission and test it in one expression.
  const keepPermission = useCallback(({ granted, canAskAgain }: ContactsPermissions) => {
    setPermissions((current) =>
      current.granted === granted && current.canAskAgain === canAskAgain ? current : { granted, canAskAgain },
    );
    setEnabledContacts(granted);
    return { granted, canAskAgain };
  }, []);

  const refreshContacts = useCallback(
    async (skipPermissionCheck = false) => {
      // An empty country code falls through to "US", while "gb" becomes "GB". The region decides
      // how numbers without a calling code are read.
      const region = (await getNetworkCountryIso()).toUpperCase() || DEFAULT_REGION;
      if (!skipPermissionCheck && !keepPermission(await getPermission('contacts')).granted) return;
      const listed = await listContacts(await getContacts(), region);
      // Shown before the server is asked, so a slow or failed request doesn't hold back the names.
      setContacts(listed);
      const suggestions = await getSuggestions(listed);
      if (suggestions.length > 0) setContacts(addSuggestions(listed, suggestions));
    },
    [keepPermission, getSuggestions],
  );

  const requestPermissions = useCallback(async () => {
    const permission = await requestPermission('contacts');
    logCompletedContacts(permission.granted);
    // Not awaited: the caller learns of the permission without waiting for the address book, and a
    // failed refresh is logged here instead of rejecting the request.
    if (permission.granted) refreshContacts(true).catch(logger.error);
    return keepPermission(permission);
  }, [keepPermission, refreshContacts]);

  // Runs again when the signed-in user changes, since `refreshContacts` depends on
  // `getSuggestions`, which is rebuilt for each uid.
  useEffect(() => {
    const start = async () => {
      const permission = await getPermission('contacts');
      if (!permission.granted && permission.canAskAgain && requestPermissionsOnMount) {
        await requestPermissions();
        // requestPermissions has already stored the answer and started a refresh; going on would
        // overwrite it with the permission read before the question.
        return;
      }
      keepPermission(permission);
      if (permission.granted) await refreshContacts(true);
    };
    start().catch(logger.error);
  }, [keepPermission, refreshContacts, requestPermissions, requestPermissionsOnMount]);

  const value = useMemo(
    () => ({ contacts, refreshContacts, permissions, requestPermissions }),
    [contacts, refreshContacts, permissions, requestPermissions],
  );
  return <ContactsContext.Provider value={value}>{children}</ContactsContext.Provider>;
}

/** Asks the server at most every two hours; a failure counts as "nobody known" and isn't remembered. */
function useSuggestions(uid: string | null) {
  const queryClient = useQueryClient();
  return useCallback(
    async (contacts: readonly PhoneContact[]) => {
      if (!uid || contacts.length === 0) return [];
      try {
        return await queryClient.fetchQuery({
          queryKey: ['serverSuggestions', uid],
          // The list is sorted by name, so of 12,000 entries the first 10,000 by name are sent and
          // the last 2,000 are not asked about.
          queryFn: () =>
            suggestFriends({ contacts: contacts.slice(0, LARGEST_ADDRESS_BOOK).map(({ number }) => number) }),
          staleTime: TWO_HOURS,
          gcTime: TWO_HOURS,
          retry: false,
        });
      } catch (error) {
        logger.error(error, 'fetchServerSuggestions');
        return [];
      }
    },
    [queryClient, uid],
  );
}
