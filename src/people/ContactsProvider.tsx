import { createContext, useContext } from 'react';
import type { AddressBookContact } from '../native/deviceTypes';

/** One number of somebody in the address book. */
export interface PhoneContact extends AddressBookContact {
  /** In E.164 form; no two entries share one. */
  number: string;
  /** The contact has several numbers, so its entries are told apart by them. */
  showNumber: boolean;
  /** What the server knows of the number; missing where it knows nothing. */
  score?: number;
  commonFriendsCount?: number;
  brivetUser?: boolean;
}

export interface ContactsPermissions {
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
  requestPermissions: () => Promise.reject(new Error('useContacts must be used within a ContactsProvider')),
});

export const useContacts = (): ContactsContextValue => useContext(ContactsContext);
