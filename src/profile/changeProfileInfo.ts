import { serverFunction } from '../core/serverFunction';
import * as contract from './contract';

export const changeProfileInfo = serverFunction('changeProfileInfo', contract.changeProfileInfo);
