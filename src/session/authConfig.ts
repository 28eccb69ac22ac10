import camelcaseKeys from 'camelcase-keys';
import { z } from 'zod';
import { logger } from '../core/logger';
import { getDefaultAuthConfig } from '../core/remoteConfig/builtInRecords';

const AuthButtonConfigSchema = z.enum(['set_up_your_brivet', 'bifurcated']);
const AuthTypeConfigSchema = z.enum([
  'phone',
  'email',
  'phone_primary_email_secondary',
  'email_primary_phone_secondary',
]);

/** One start button for everybody, or one for new and one for returning people. */
export type AuthButtonConfig = z.output<typeof AuthButtonConfigSchema>;

/** What the number page asks for, and whether it offers the other kind. */
export type AuthTypeConfig = z.output<typeof AuthTypeConfigSchema>;

const AuthConfigSchema = z
  .object({
    auth_button_config: AuthButtonConfigSchema,
    create_account_auth_type_config: AuthTypeConfigSchema,
    sign_in_auth_type_config: AuthTypeConfigSchema,
    prompt_for_email_after_phone_sign_in: z.boolean(),
    allow_skip_email_after_phone_sign_in: z.boolean(),
    unlink_phone_number_setting: z.boolean(),
    use_password_for_phone_auth: z.boolean(),
    /** Seconds; without it nobody who is signed in is asked. */
    prompt_email_existing_user_interval: z.number().optional(),
    allow_skip_email_existing_user: z.boolean().optional(),
    prompt_username_sign_up: z.boolean().optional(),
    prompt_username_sign_in: z.boolean().optional(),
    allow_skip_username_sign_in: z.boolean().optional(),
    /** Seconds; without it nobody who is signed in is asked. */
    prompt_username_existing_user_interval: z.number().optional(),
  })
  .transform((config) => camelcaseKeys(config));

export type AuthConfig = z.output<typeof AuthConfigSchema>;

export const isAuthButtonConfig = (value: unknown): value is AuthButtonConfig =>
  AuthButtonConfigSchema.safeParse(value).success;

export const isAuthTypeConfig = (value: unknown): value is AuthTypeConfig =>
  AuthTypeConfigSchema.safeParse(value).success;

/** The sign-in's remote settings; one bad field and the built-in ones hold as a whole. */
export function parseAuthConfig(text: string): AuthConfig {
  let cause: unknown;
  try {
    const { success, data } = AuthConfigSchema.safeParse(JSON.parse(text));
    if (success) return data;
  } catch (error) {
    cause = error;
  }
  logger.error(new Error('Invalid JSON in auth_config', cause ? { cause } : undefined));
  return AuthConfigSchema.parse(getDefaultAuthConfig());
}
