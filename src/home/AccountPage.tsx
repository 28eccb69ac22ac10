import { AccountManagement } from '../account/AccountManagement';
import { emailSheet } from '../login/emailSheet';
import { openSheet } from '../ui/sheets/openSheets';

/** The account page with what it opens in other rooms. */
export const AccountPage = () => (
  <AccountManagement openAddEmail={() => openSheet(emailSheet, { dismissable: true })} />
);
