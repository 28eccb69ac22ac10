import type { z } from 'zod';
import { ensureDone } from '../../core/ensureDone';
import { serverFunction } from '../../core/serverFunction';
import { hasAddress } from '../../profile/credentials/hasAddress';
import * as contract from '../contract';
import { signInWithToken } from './signInWithToken';

const callLinkEmailPassword = serverFunction('linkEmailPassword', contract.linkEmailPassword);

/** Gives the account that is signed in an address and a password. Fails only if it then doesn't have them. */
export const linkEmailPassword = (credentials: z.input<typeof contract.linkEmailPassword.payload>) =>
  ensureDone(
    () => signInWithToken(callLinkEmailPassword(credentials)),
    () => hasAddress(credentials.email),
  );
