/*
 * Joins the server function of this name to its contract.
 */
import { serverFunction } from '../core/serverFunction';
import * as contract from './contract';

export const sendVerificationCode = serverFunction('sendVerificationCode', contract.sendVerificationCode);
