/*
 * Binds the server function `deleteMomentV2` to its contract as one callable.
 */
import { serverFunction } from '../../core/serverFunction';
import * as contract from '../contract';

export const deleteMoment = serverFunction('deleteMomentV2', contract.deleteMomentV2);
