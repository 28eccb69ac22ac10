/*
 * Describes the login's requests as pairs of zod schemas: `payload` for what is sent and `reply`
 * for what comes back. Small schemas at the top are shared, so a phone number, an address or a
 * token follows the same rule in each request that uses it.
 */
import { z } from 'zod';
import { nothing } from '../core/contract';

export const SHORTEST_PASSWORD = 8;

const phone = z.e164();
/**
 * Trims before it checks, so an address pasted with a space behind it passes and goes on without
 * the space.
 */
const email = z.string().trim().pipe(z.email());
const credentials = z.object({ email, password: z.string() });
const signInToken = z.object({ token: z.string().min(1) });

export const checkVerificationCode = {
  payload: z.object({ phone, verification_code: z.string() }),
  reply: signInToken,
};

/** Refused with 600 when a new address is known already, with 601 when nobody has the one to sign in with. */
export const validateEmailAddress = {
  payload: z.object({ email, operation: z.enum(['hybrid', 'create_account', 'sign_in']) }),
  reply: nothing,
};

export const createAccountWithEmailPassword = { payload: credentials, reply: signInToken };
export const linkEmailPassword = { payload: credentials, reply: signInToken };
export const signInWithPhonePassword = {
  payload: z.object({ phone, password: z.string() }),
  reply: signInToken,
};

/**
 * The union tries its members in order. Given both fields, the first one matches and `phone` is
 * dropped.
 */
export const sendPasswordResetEmail = {
  payload: z.union([z.object({ email }), z.object({ phone })]),
  reply: nothing,
};

export const finalizeTemporaryUser = {
  payload: z.object({
    first_name: z.string().trim(),
    last_name: z.string().trim(),
    require_username: z.boolean().optional(),
  }),
  /** Whether somebody had invited this person. */
  reply: z
    .object({ data: z.object({ is_invite: z.boolean().optional() }).optional() })
    .transform(({ data }) => ({ isInvite: data?.is_invite === true })),
};
