import { phone } from './browser/phone';
import type { AddressBookContact } from './deviceTypes';

export type { AddressBookContact } from './deviceTypes';

/** The whole address book. Ask for the permission "contacts" first. */
export const getContacts = async (): Promise<AddressBookContact[]> => phone.contacts;
