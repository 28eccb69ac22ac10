import { serverFunction } from '../../core/serverFunction';
import * as contract from '../contract';

export const postQuorvaleReaction = serverFunction('postQuorvaleReaction', contract.postQuorvaleReaction);
