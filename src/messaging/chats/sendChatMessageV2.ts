/*
 * Binds the server function of this name to its contract.
 */
import { serverFunction } from '../../core/serverFunction';
import * as contract from './contract';

export const sendChatMessageV2 = serverFunction('sendChatMessageV2', contract.sendChatMessageV2);
