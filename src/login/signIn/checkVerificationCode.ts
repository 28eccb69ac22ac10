/*
 * Binds the server function that checks a code to its contract.
 */
import { serverFunction } from '../../core/serverFunction';
import * as contract from '../contract';

export const checkVerificationCode = serverFunction('checkVerificationCode', contract.checkVerificationCode);
