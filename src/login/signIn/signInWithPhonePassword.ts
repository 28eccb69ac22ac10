/*
 * Binds the server function for signing in with phone and password.
 */
import { serverFunction } from '../../core/serverFunction';
import * as contract from '../contract';

export const signInWithPhonePassword = serverFunction(
  'signInWithPhonePassword',
  contract.signInWithPhonePassword,
);
