/*
 * Turns passwords into `salt:hash`, both in hex, with scrypt and a random salt for each, and
 * checks a password by deriving it again with the stored salt. Failures are counted by uid.
 */
import { randomBytes, scrypt, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';
import type { Backend } from './backend';

const LENGTH = 32;
const derive = promisify<string, string, number, Buffer>(scrypt);

export async function hashPassword(password: string): Promise<string> {
  const salt = randomBytes(16).toString('hex');
  return `${salt}:${(await derive(password, salt, LENGTH)).toString('hex')}`;
}

async function isPassword(password: string, hashed: string): Promise<boolean> {
  const [salt = '', hash = ''] = hashed.split(':');
  // timingSafeEqual throws when lengths differ, so hashes stored under another LENGTH would fail
  // with an error instead of "wrong".
  return timingSafeEqual(await derive(password, salt, LENGTH), Buffer.from(hash, 'hex'));
}

/** Whether it is the account's. Too many wrong ones block the account for a while. */
export async function checkPassword(
  { accounts, passwordAttempts }: Backend,
  uid: string,
  password: string,
): Promise<'right' | 'wrong' | 'blocked'> {
  if (passwordAttempts.isBlocked(uid)) return 'blocked';
  const hash = accounts.get(uid)?.passwordHash;
  if (hash && (await isPassword(password, hash))) {
    passwordAttempts.succeeded(uid);
    return 'right';
  }
  // An account without a password hash ends here too.
  passwordAttempts.failed(uid);
  return 'wrong';
}
