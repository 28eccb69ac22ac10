/*
 * Binds the reporting call's name to its contract, giving one function.
 */
import { serverFunction } from '../../core/serverFunction';
import * as contract from '../contract';

export const reportQuorvalePost = serverFunction('reportQuorvalePost', contract.reportQuorvalePost);
