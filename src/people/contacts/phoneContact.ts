import type { AddressBookContact } from '../../native/deviceTypes';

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
