import { serverFunction } from '../../core/serverFunction';
import * as contract from '../contract';

export const reactToMoment = serverFunction('reactToMoment', contract.reactToMoment);
