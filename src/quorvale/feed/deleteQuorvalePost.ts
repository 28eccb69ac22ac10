import { serverFunction } from '../../core/serverFunction';
import * as contract from '../contract';

export const deleteQuorvalePost = serverFunction('deleteQuorvalePost', contract.deleteQuorvalePost);
