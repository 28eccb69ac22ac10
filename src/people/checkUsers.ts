import { logger } from '../core/logger';
import { androidUserSchemaLogEnabled } from '../core/remoteConfig/values';
import { doesUserHaveProfileBadge, UserSchema, UsersSchema } from './users';

// These only report records that don't look as they should; people see them all the same.

export function safeParseUser(value: unknown, source: string) {
  if (!androidUserSchemaLogEnabled()) return;
  const { error } = UserSchema.safeParse(value);
  if (error) logger.error(new Error(`Invalid ${source} user response`, { cause: error }));
  reportBadge(value);
}

export function safeParseUsers(list: unknown, source: string) {
  if (!androidUserSchemaLogEnabled()) return;
  const { error } = UsersSchema.safeParse(list);
  if (error) logger.error(new Error(`Invalid ${source} users response`, { cause: error }));
  if (Array.isArray(list)) list.forEach(reportBadge);
}

/** The schema reads a badge that it doesn't know as none. */
function reportBadge(user: unknown) {
  const { badge } = (user ?? {}) as { badge?: unknown };
  if (badge === undefined || badge === null || doesUserHaveProfileBadge(badge)) return;
  logger.error(new Error(`Invalid value for 'badge': "${badge}"`));
}
