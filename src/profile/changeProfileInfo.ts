import type { z } from 'zod';
import { ensureDone } from '../core/ensureDone';
import { serverFunction } from '../core/serverFunction';
import { readOwnProfile } from '../session/readOwnProfile';
import * as contract from './contract';

const callChangeProfileInfo = serverFunction('changeProfileInfo', contract.changeProfileInfo);

type Changes = z.input<typeof contract.changeProfileInfo.payload>;

/** Changes what the user's record says, and fails only if the server then doesn't have it so. */
export const changeProfileInfo = (changes: Changes) =>
  ensureDone(
    () => callChangeProfileInfo(changes),
    async () => {
      const profile = { ...(await readOwnProfile()) };
      return JSON.stringify({ ...profile, ...changes }) === JSON.stringify(profile);
    },
  );
