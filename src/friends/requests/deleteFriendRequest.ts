import { serverFunction } from '../../core/serverFunction';
import * as contract from '../contract';

export const deleteFriendRequest = serverFunction('deleteFriendRequest', contract.deleteFriendRequest);
