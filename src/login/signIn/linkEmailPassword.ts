import type { z } from 'zod';
import { ensureDone } from '../../core/ensureDone';
import { serverFunction } from '../../core/serverFunction';
import { hasAddress } from '../../profile/credentials/hasAddress';
import { signInWithToken } from '../../session/signInWithToken';
import * as contract from '../contract';

const callLinkEmailPassword = serverFunction('linkEmailPassword', contract.linkEmailPassword);

/** Gives the account that is signed in an address and a password. Fails only if it then doesn't have them. */
export const linkEmailPassword = (credentials: z.input<typeof contract.linkEmailPassword.payload>) =>
  ensureDone(
    (isOver) => signInWithToken(callLinkEmailPassword(credentials), isOver),
    () => hasAddress(credentials.email),
  );
