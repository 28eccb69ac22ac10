import { serverFunction } from '../../core/serverFunction';
import * as contract from '../contract';

export const blockFriend = serverFunction('blockFriend', contract.blockFriend);
