/*
 * Asks for the contacts permission's state; a failed lookup counts as not granted.
 */
import { getPermission } from '../native/permissions';

export const hasContactsPermission = () =>
  getPermission('contacts').then(
    ({ granted }) => granted,
    () => false,
  );
