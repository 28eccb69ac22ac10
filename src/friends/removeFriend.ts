import { serverFunction } from '../core/serverFunction';
import * as contract from './contract';

export const removeFriend = serverFunction('removeFriend', contract.removeFriend);
