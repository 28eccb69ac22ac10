import { serverFunction } from '../../core/serverFunction';
import * as contract from '../contract';

export const linkEmailPassword = serverFunction('linkEmailPassword', contract.linkEmailPassword);
