/*
 * Binds the server function's name to its contract for typed calls.
 */
import { serverFunction } from '../../core/serverFunction';
import * as contract from '../contract';

export const getSampledMoments = serverFunction('getSampledMoments', contract.getSampledMoments);
