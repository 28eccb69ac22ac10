import { Fields, getContactsAsync } from 'expo-contacts/legacy';
import type { AddressBookContact } from './deviceTypes';

export type { AddressBookContact } from './deviceTypes';

/** The whole address book. Ask for the permission "contacts" first. */
export async function getContacts(): Promise<AddressBookContact[]> {
  const { data } = await getContactsAsync({
    fields: [Fields.Name, Fields.FirstName, Fields.LastName, Fields.PhoneNumbers, Fields.Image],
  });
  return data;
}
