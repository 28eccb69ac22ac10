/*
 * Ties the server function for reporting a comment to its contract.
 */
import { serverFunction } from '../../core/serverFunction';
import * as contract from '../contract';

export const reportQuorvaleComment = serverFunction('reportQuorvaleComment', contract.reportQuorvaleComment);
