/*
 * Binds the server function that checks an e-mail address to its contract.
 */
import { serverFunction } from '../../core/serverFunction';
import * as contract from '../contract';

export const validateEmailAddress = serverFunction('validateEmailAddress', contract.validateEmailAddress);
