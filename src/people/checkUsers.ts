import { logger } from '../core/logger';
import { androidUserSchemaLogEnabled } from './remoteValues';
import { doesUserHaveProfileBadge, readUsers, type User, UserSchema, UsersSchema } from './users';

// People are shown whatever their records hold. While the server wants to know, what is odd about them is reported.

/** Somebody as they can be shown; undefined when the record is no person's. */
export function safeParseUser(value: unknown, source: string): User | undefined {
  if (androidUserSchemaLogEnabled()) {
    const { error } = UserSchema.safeParse(value);
    if (error) logger.error(new Error(`Invalid ${source} user response`, { cause: error }));
    reportBadge(value);
  }
  return readUsers([value])[0];
}

export function safeParseUsers(list: readonly unknown[], source: string): User[] {
  if (androidUserSchemaLogEnabled()) {
    const { error } = UsersSchema.safeParse(list);
    if (error) logger.error(new Error(`Invalid ${source} users response`, { cause: error }));
    list.forEach(reportBadge);
  }
  return readUsers(list);
}

/** The schema reads a badge that it doesn't know as none. */
function reportBadge(user: unknown) {
  const { badge } = (user ?? {}) as { badge?: unknown };
  if (badge === undefined || badge === null || doesUserHaveProfileBadge(badge)) return;
  logger.error(new Error(`Invalid value for 'badge': "${badge}"`));
}
