import { Fields, getContactsAsync } from 'expo-contacts/legacy';

export interface AddressBookContact {
  name: string;
  firstName?: string;
  lastName?: string;
  imageAvailable?: boolean;
  image?: { uri?: string };
  phoneNumbers?: { number?: string }[];
}

/** The whole address book. Ask for the permission "contacts" first. */
export async function getContacts(): Promise<AddressBookContact[]> {
  const { data } = await getContactsAsync({
    fields: [Fields.Name, Fields.FirstName, Fields.LastName, Fields.PhoneNumbers, Fields.Image],
  });
  return data;
}
