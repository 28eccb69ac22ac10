/*
 * Builds the client's call to the server function from its contract entry.
 */
import { serverFunction } from '../../core/serverFunction';
import * as contract from '../contract';

export const markReactionAsViewed = serverFunction('markReactionAsViewed', contract.markReactionAsViewed);
