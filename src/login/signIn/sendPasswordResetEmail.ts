/*
 * Binds the server function that sends a password reset e-mail to its contract.
 */
import { serverFunction } from '../../core/serverFunction';
import * as contract from '../contract';

export const sendPasswordResetEmail = serverFunction(
  'sendPasswordResetEmail',
  contract.sendPasswordResetEmail,
);
