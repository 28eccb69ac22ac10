import { logger } from '../core/logger';
import { androidUserSchemaLogEnabled } from '../core/remoteConfig/values';
import { type FunctionResult, safeParseFunctionResponse } from '../core/serverFunctions';
import { UserSchema, UsersSchema } from './users';

// These three only report records that don't look as they should; people see them all the same.

export function safeParseUser(value: unknown, source: string) {
  if (!androidUserSchemaLogEnabled()) return;
  const { error } = UserSchema.safeParse(value);
  if (error) logger.error(new Error(`Invalid ${source} user response`, { cause: error }));
}

export function safeParseUsers(list: unknown, source: string) {
  if (!androidUserSchemaLogEnabled()) return;
  const { error } = UsersSchema.safeParse(list);
  if (error) logger.error(new Error(`Invalid ${source} users response`, { cause: error }));
}

export function safeParseUsersResponse(result: FunctionResult, source: string) {
  if (!androidUserSchemaLogEnabled()) return;
  const outcome = safeParseFunctionResponse(result, UsersSchema);
  if (!outcome.success) {
    logger.error(new Error(`Invalid ${source} users response`, { cause: outcome.error }));
  }
}
