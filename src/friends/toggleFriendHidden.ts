/*
 * Binds the server's toggleFriendHidden to its entry in the contract.
 */
import { serverFunction } from '../core/serverFunction';
import * as contract from './contract';

export const toggleFriendHidden = serverFunction('toggleFriendHidden', contract.toggleFriendHidden);
