import { serverFunction } from '../../core/serverFunction';
import * as contract from '../contract';

export const acceptFriendRequest = serverFunction('acceptFriendRequest', contract.acceptFriendRequest);
