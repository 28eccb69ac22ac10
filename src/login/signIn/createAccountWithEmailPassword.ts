/*
 * Binds the server function that creates an account to its contract, guarded by the signup
 * reCAPTCHA action when the remote value enables it.
 */
import { androidSignupRecaptchaEnabled } from '../../core/remoteConfig/values';
import { RecaptchaAction } from '../../native/recaptcha';
import { guardedFunction } from '../../session/guardedFunction';
import * as contract from '../contract';

export const createAccountWithEmailPassword = guardedFunction(
  'createAccountWithEmailPassword',
  contract.createAccountWithEmailPassword,
  { action: RecaptchaAction.SIGNUP, isEnabled: androidSignupRecaptchaEnabled },
);
