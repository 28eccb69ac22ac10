import { serverFunction } from '../../core/serverFunction';
import * as contract from '../contract';

export const unblockUser = serverFunction('unblockUser', contract.unblockUser);
