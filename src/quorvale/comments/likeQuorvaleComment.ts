import { serverFunction } from '../../core/serverFunction';
import * as contract from '../contract';

export const likeQuorvaleComment = serverFunction('likeQuorvaleComment', contract.likeQuorvaleComment);
