/*
 * Provides the server call that `runHistoryEffects` makes for each newly viewed moment.
 */
import { serverFunction } from '../../core/serverFunction';
import * as contract from '../contract';

export const markMomentAsViewed = serverFunction('markMomentAsViewed', contract.markMomentAsViewed);
