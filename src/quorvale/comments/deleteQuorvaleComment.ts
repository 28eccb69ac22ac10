import { serverFunction } from '../../core/serverFunction';
import * as contract from '../contract';

export const deleteQuorvaleComment = serverFunction('deleteQuorvaleComment', contract.deleteQuorvaleComment);
